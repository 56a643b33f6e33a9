import type {
  NoritzAllFunctionState,
  NoritzBathState,
  NoritzFloorAirRequest,
  NoritzFloorAirState,
  NoritzModeRequest,
  NoritzSupplyState,
} from '@/api/noritz';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

import { toHomeRecordActions, type OfHome } from '../appliance/homeRecord';

const place = 'domain.externalService.noritz';

const toCommand = <Request extends object>(name: string, group: string) =>
  toRequestActions<OfHome<Request>>(toRequestTypes(toActionType(name, place).typePrefix, group), {
    awaited: true,
  });

export const { fetch: fetchSupplyState, save: saveSupplyState } =
  toHomeRecordActions<NoritzSupplyState>('supply', place);
export const { fetch: fetchBathState, save: saveBathState } = toHomeRecordActions<NoritzBathState>(
  'bath',
  place,
);
export const { fetch: fetchFloorAirState, save: saveFloorAirState } =
  toHomeRecordActions<NoritzFloorAirState>('floorAir', place);
export const { fetch: fetchAllFunctionState, save: saveAllFunctionState } =
  toHomeRecordActions<NoritzAllFunctionState>('allFunction', place);

/** Asks for the power and for the bath. */
export const fetchBathDatas = toRequestActions(
  toRequestTypes(toActionType('noritz', place).typePrefix, 'FETCH_BATH_DATAS'),
  { awaited: true },
);

export const editRCOperation = toCommand<NoritzModeRequest>('supply', 'EDIT_RC_OPERATION');
export const editHeatingBath = toCommand<NoritzModeRequest>('bath', 'EDIT_HEATING_BATH');
export const editReHeatingBath = toCommand<NoritzModeRequest>('bath', 'EDIT_RE_HEATING_BATH');
export const editFloorAir = toCommand<NoritzFloorAirRequest>('floorAir', 'EDIT_FLOOR_AIR');
