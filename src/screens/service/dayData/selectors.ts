import { createSelector } from '@reduxjs/toolkit';

import type { DeviceRecord } from '@/api/device';
import { core } from '@/store/core';
import type { DataOfDevice } from '@/store/core/data/selectors';
import type { DataPeriod } from '@/store/core/data/state';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { sortCompare } from '@/store/runtime/collections';

import { toSensorDayData } from './dayPoints';

interface DayProps {
  /** The sensors that a service watches. */
  sensorIds?: readonly string[];
  /** The day's first moment, in milliseconds. */
  selectedDate: number;
}

const noIds: readonly string[] = [];

const getTargetSensorList = createSelector(
  [
    (state: AppState) => core.selectors.device.getDeviceMap(state),
    (_: AppState, { sensorIds = noIds }: DayProps) => sensorIds,
  ],
  (devices, ids) =>
    ids.flatMap((id) => devices[id] ?? []).sort((one, other) => sortCompare(one.name, other.name)),
);

/** The sensors that the member hasn't hidden. */
export const getShowSensorList = createSelector(
  [getTargetSensorList, (state: AppState) => domain.selectors.ui.getSensorHideMap(state)],
  (sensors, hidden) => sensors.filter(({ id }) => !hidden[id]?.hide),
);

export const isAllSensorHide = (state: AppState, props: DayProps) =>
  getTargetSensorList(state, props).length > 0 && getShowSensorList(state, props).length === 0;

/** Creates a selector for the day of each sensor, by id. Hidden sensors are included. */
export const createSensorDataMap = <Day>(
  toDay: (
    sensor: DeviceRecord,
    data: DataOfDevice<Record<string, DataPeriod>>,
    selectedDate: number,
  ) => Day,
) =>
  createSelector(
    [
      getTargetSensorList,
      (state: AppState) => core.selectors.data.getData(state),
      (_: AppState, { selectedDate }: DayProps) => selectedDate,
    ],
    (sensors, data, selectedDate): Record<string, Day> =>
      Object.fromEntries(
        sensors.map((sensor) => {
          const ofSensor = core.selectors.data.toDataByType(data, sensor.id, 'data');
          return [sensor.id, toDay(sensor, ofSensor, selectedDate)];
        }),
      ),
  );

export const getSensorDataMap = createSensorDataMap(toSensorDayData);
