import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { DevicePayload } from './payloads';

const types = toActionType('data', 'domain');

export const actionType = {
  ...types,
  FETCH_REALTIME: toRequestTypes(types.typePrefix, 'FETCH_REALTIME'),
  SAVE_DATA: `${types.typePrefix}SAVE_DATA`,
};

/** What a sensor measures at this moment, and how its battery is. */
export const fetchRealtime = toRequestActions<{ siteId: string; deviceId: string }, DevicePayload>(
  actionType.FETCH_REALTIME,
);

export const saveData = toSaveAction<DevicePayload>(actionType.SAVE_DATA);
