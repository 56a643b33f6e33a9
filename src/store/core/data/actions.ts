import type { DataByType } from '@/api/data';
import type { Query } from '@/platform/rest';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { DeviceDataMap, TouchData } from './deviceDataMap';
import type { DataType } from './state';

const types = toActionType('data', 'core');

export const actionType = {
  ...types,
  REQ_LIST_ALL: toRequestTypes(types.typePrefix, 'REQ_LIST_ALL'),
  FETCH_LIST_ALL: toRequestTypes(types.typePrefix, 'FETCH_LIST_ALL'),
  SAVE_DATA_OF_HW: `${types.typePrefix}SAVE_DATA_OF_HW`,
  SAVE_DATA: `${types.typePrefix}SAVE_DATA`,
};

const awaited = { awaited: true } as const;

/** Asks the server to prepare the home's sensor data. */
export const reqDatasAll = toRequestActions<{ siteId: string; isForce?: boolean }, unknown>(
  actionType.REQ_LIST_ALL,
  awaited,
);

interface DayOfSite {
  siteId: string;
  params?: {
    types?: readonly DataType[];
    /** The start of the day, in milliseconds. */
    targetDay?: number;
  };
}

/** Fetches one day of data from all sensors of a home. The result is the query that was sent. */
export const fetchDatasAll = toRequestActions<DayOfSite, Query>(actionType.FETCH_LIST_ALL, awaited);

export const fetchDatas = toRequestActions<
  { siteId: string; deviceId: string; params: Query },
  { deviceId: string; datas: DataByType }
>(actionType.FETCH_LIST);

/** Stores values that a sensor has sent over Bluetooth. */
export const saveDataOfHw = toSaveAction<{ deviceId: string; touchData: TouchData }>(
  actionType.SAVE_DATA_OF_HW,
);

export const saveData = toSaveAction<DeviceDataMap[]>(actionType.SAVE_DATA);
