import type { SensorDatum } from '@/api/data';
import type { DeviceRecord } from '@/api/device';
import type { DataOfDevice } from '@/store/core/data/selectors';
import type { DataPeriod } from '@/store/core/data/state';
import { dateTime } from '@/translations/dateTime';

export const CHART_RANGE = {
  TEMPERATURE: { MIN: 0, MAX: 40 },
  HUMIDIDY: { MIN: 0, MAX: 100 },
} as const;

/** One half hour of a day's line. */
export interface SensorChartPoint {
  timestamp: number;
  value: number;
  /** What was measured, also where the line is drawn elsewhere. */
  label?: string;
  /** Nothing was measured: the line goes on as it was. */
  leak: boolean;
  /** There was no sensor yet. */
  isBefore?: true;
  /** Still to come. */
  isAfter?: true;
}

export interface MagnetPoint {
  timestamp: number;
  value?: number;
}

export interface SensorDayData {
  id: string;
  name: string;
  sensors: {
    magnet: { data: MagnetPoint[] };
    humidity: { data: SensorChartPoint[] };
    temperature: { data: SensorChartPoint[] };
  };
}

const HALF_HOUR = 1800;

/** The starts of a day's half hours, in Unix seconds. */
export const toHalfHourSlots = (selectedDate: number): number[] => {
  const day = dateTime(selectedDate).startOf('day');
  const end = day.add(1, 'day').unix();
  const slots: number[] = [];
  for (let slot = day.unix(); slot < end; slot += HALF_HOUR) slots.push(slot);
  return slots;
};

interface Line {
  slots: readonly number[];
  records: readonly SensorDatum[];
  createdAt?: number;
  /** What a day begins with whose first half hour is missing. */
  min: number;
  unit: string;
}

const toLine = ({ slots, records, createdAt = 0, min, unit }: Line): SensorChartPoint[] => {
  const now = dateTime().unix();
  const points: SensorChartPoint[] = [];
  slots.forEach((timestamp, index) => {
    // The platform sends a record for each half hour, in order; their own times may differ.
    const { d, leak } = records[index] ?? {};
    if (timestamp > now) points.push({ timestamp, value: 0, leak: false, isAfter: true });
    else if (timestamp < createdAt) {
      points.push({ timestamp, value: 0, leak: false, isBefore: true });
    } else if (leak || !Number.isFinite(d)) {
      points.push({ timestamp, value: points.at(-1)?.value ?? min, leak: true });
    } else points.push({ timestamp, value: d!, label: `${d}${unit}`, leak: false });
  });
  return points;
};

type LineOfType = Pick<Line, 'slots' | 'records' | 'createdAt'>;

export const toTemperaturePoints = (line: LineOfType) =>
  toLine({ ...line, min: CHART_RANGE.TEMPERATURE.MIN, unit: '℃' }).map((point) => ({
    ...point,
    value: Math.max(0, point.value),
  }));

export const toHumidityPoints = (line: LineOfType) =>
  toLine({ ...line, min: CHART_RANGE.HUMIDIDY.MIN, unit: '%' });

/** Each time that the magnet was heard of, at its own time. */
export const toMagnetPoints = (records: readonly SensorDatum[]): MagnetPoint[] =>
  records.filter(({ leak }) => !leak).map(({ ts, open }) => ({ timestamp: ts, value: open }));

/** What a sensor measured on one day, as its chart draws it. */
export const toSensorDayData = (
  { id, name, createdAt }: DeviceRecord,
  data: DataOfDevice<Record<string, DataPeriod>>,
  selectedDate: number,
): SensorDayData => {
  const slots = toHalfHourSlots(selectedDate);
  const recordsOf = (type: 'temperature' | 'humidity' | 'magnetic') =>
    data[type][slots[0]!]?.datas ?? [];
  return {
    id,
    name,
    sensors: {
      magnet: { data: toMagnetPoints(recordsOf('magnetic')) },
      humidity: { data: toHumidityPoints({ slots, records: recordsOf('humidity'), createdAt }) },
      temperature: {
        data: toTemperaturePoints({ slots, records: recordsOf('temperature'), createdAt }),
      },
    },
  };
};
