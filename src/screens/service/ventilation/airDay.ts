import { CORE_CONSTANT } from '@/store/core/constant';
import type { DataOfDevice } from '@/store/core/data/selectors';
import type { DataPeriod, DataType } from '@/store/core/data/state';

import {
  toChartDayDataOf30min,
  toChartDayDataOf5min,
  toLast30minData,
  toLinesOfDay,
  type ChartDay,
  type LinesOfDay,
} from '../dayData/chartDay';
import { COMFORT, toWBGTMatrixValue } from './comfort';

/** One half hour in the bar of comfort levels. */
export interface ComfortCell {
  ts: number;
  d: number | null;
  svg?: { fill: string; stroke: string };
}

export type AirDay = LinesOfDay & { comfort: ComfortCell[] };

/** Uses the newest value of each five minutes. */
export const toCo2DayDataOf5min = (day: ChartDay) =>
  toChartDayDataOf5min(day, (measured) => measured.at(-1)!);

export const toChartDayData = ({ type, ...day }: ChartDay & { type: DataType }) =>
  type === CORE_CONSTANT.DATA.TYPE.CO2 ? toCo2DayDataOf5min(day) : toChartDayDataOf30min(day);

interface Measured {
  dayDataByType: Pick<LinesOfDay, 'temperature' | 'humidity'>;
  selectedDate: number;
}

export const toComfortLevelDataOf30min = ({
  dayDataByType: { temperature = [], humidity = [] },
  selectedDate,
}: Measured): ComfortCell[] => {
  const longer = humidity.length > temperature.length ? humidity : temperature;
  const cells = longer.map(({ ts }, index): ComfortCell => {
    const level = toWBGTMatrixValue(temperature[index]?.d, humidity[index]?.d);
    const color = level ? COMFORT.COLOR[level] : 'transparent';
    return { ts, d: 1, svg: { fill: color, stroke: color } };
  });
  return [...cells, toLast30minData(selectedDate, cells)];
};

const HALF_HOURS = 48;

/**
 * Returns 48 cells, with empty ones after the last record. A cell is about the half hour before its
 * `ts`, so the first one belongs to yesterday and is left out.
 */
export const toStrip = (cells: readonly ComfortCell[] = []): readonly Partial<ComfortCell>[] =>
  Array.from({ length: HALF_HOURS }, (_, index) => cells[index + 1] ?? {});

/** A day for the charts of a room's air. */
export const toAirDay = (
  data: DataOfDevice<Record<string, DataPeriod>>,
  selectedDate: number,
): AirDay => {
  const dayDataByType = toLinesOfDay(data, selectedDate, toChartDayData);
  return {
    ...dayDataByType,
    comfort: toComfortLevelDataOf30min({ dayDataByType, selectedDate }),
  };
};
