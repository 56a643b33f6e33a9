import type { PurposeFunctionInfo, PurposeOperation } from '@/api/purpose';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

import { toHomeRecordActions, type OfHome } from '../appliance/homeRecord';

const place = 'domain.externalService.purpose';
const { typePrefix } = toActionType('purpose', place);

export const { fetch: fetchFunctionInfo, save: saveFunctionInfo } =
  toHomeRecordActions<PurposeFunctionInfo>('functionInfo', place);

export const putFunctionOperation = toRequestActions<OfHome<PurposeOperation>>(
  toRequestTypes(typePrefix, 'PUT_FUNCTION_OPERATION'),
  { awaited: true },
);
/** The heater's maker forgets the home. The link itself may go only after that. */
export const accountCancel = toRequestActions(toRequestTypes(typePrefix, 'ACCOUNT_CANCEL'), {
  awaited: true,
});
