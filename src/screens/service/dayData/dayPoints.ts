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
  /** The measured value, even if the line is drawn at another one. */
  label?: string;
  /** Nothing was measured. The line repeats the value before. */
  leak: boolean;
  /** From before the sensor was registered. */
  isBefore?: true;
  /** In the future. */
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
  /** The value for missing half hours at the beginning of a day. The chart doesn't draw it. */
  min: number;
  unit: string;
}

const toLine = ({ slots, records, createdAt = 0, min, unit }: Line): SensorChartPoint[] => {
  const now = dateTime().unix();
  const points: SensorChartPoint[] = [];
  slots.forEach((timestamp, index) => {
    // The server sends a record for each half hour, in order. Their `ts` may differ from the slots.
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

/** The events of the magnet, at their own times. */
export const toMagnetPoints = (records: readonly SensorDatum[]): MagnetPoint[] =>
  records.filter(({ leak }) => !leak).map(({ ts, open }) => ({ timestamp: ts, value: open }));

/** The values of a sensor on one day, prepared for its chart. */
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
