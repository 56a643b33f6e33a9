import type { SonyMflCommand, SonyMflCustomState, SonyMflDeviceState } from '@/api/sonyMfl';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { Change } from '../appliance/homeRecord';

const place = 'domain.externalService.sony_mfl';
const types = toActionType('sony_mfl', place);
const stateTypes = toActionType('state', place);
const awaited = { awaited: true } as const;

export interface CapabilityRequest {
  /** The home that the light hangs in: the member may look at another one by the time this leaves. */
  siteId: string;
  deviceId: string;
  capabilityId: string;
  data: SonyMflCommand;
}

export const execDeviceCapability = toRequestActions<CapabilityRequest>(
  toRequestTypes(types.typePrefix, 'EXEC_DEVICE_CAPABILITY'),
  awaited,
);
/** Takes the light's id. */
export const fetchDeviceState = toRequestActions<string, SonyMflDeviceState>(
  stateTypes.FETCH,
  awaited,
);
/** What is expected of the light after a command, until it tells again itself. */
export const saveCustomState = toSaveAction<{
  parentId: string;
  change: Change<SonyMflCustomState>;
}>(stateTypes.SAVE);
