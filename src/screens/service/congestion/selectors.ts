import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';

import {
  toChartDayDataOf30min,
  toChartDayDataOf5min,
  toLinesOfDay,
  type ChartDay,
  type ChartDayPoint,
  type LinesOfDay,
} from '../dayData/chartDay';

/** A hub's day: the half hours by type, and the number of people for each five minutes. */
export type CrowdDay = LinesOfDay & { snifferOf5min: ChartDayPoint[] };

const toMean = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / values.length;

export const toChartDayDataOf5minAvg = (day: ChartDay) => toChartDayDataOf5min(day, toMean);

interface DayProps {
  deviceId?: string;
  /** The day's first moment, in milliseconds. */
  selectedDate: number;
}

export const getSelectedDayDataByType = createSelector(
  [
    (state: AppState) => core.selectors.data.getData(state),
    (_: AppState, { deviceId }: DayProps) => deviceId ?? null,
    (_: AppState, { selectedDate }: DayProps) => selectedDate / 1000,
  ],
  (data, deviceId, selectedDate): CrowdDay => {
    const ofDevice = core.selectors.data.toDataByType(data, deviceId, 'data');
    const dayData = ofDevice.sniffer[selectedDate];
    return {
      ...toLinesOfDay(ofDevice, selectedDate, toChartDayDataOf30min),
      snifferOf5min: toChartDayDataOf5minAvg({ dayData, selectedDate }),
    };
  },
);
