import type { SensorDatum } from '@/api/data';
import { DATA_TYPES } from '@/store/core/data/deviceDataMap';
import type { DataOfDevice } from '@/store/core/data/selectors';
import type { DataPeriod, DataType } from '@/store/core/data/state';
import { dateTime } from '@/translations/dateTime';

/** One point of a day's line. */
export interface ChartDayPoint {
  ts: number;
  d: number | null;
  /** Which of the five minutes that end at `ts` gave the value. */
  dNum?: number;
  /** Nothing was measured, so the previous value is repeated. */
  leak?: number;
}

export interface ChartDay {
  dayData?: Pick<DataPeriod, 'datas'>;
  /** The day's first moment, in Unix seconds. */
  selectedDate: number;
}

export type LinesOfDay = Partial<Record<DataType, ChartDayPoint[]>>;

type Point = Pick<ChartDayPoint, 'ts' | 'd'>;

const MINUTE = 60;
const HALF_HOUR = 30 * MINUTE;
const STEP = 5;

const isNumber = (value: unknown): value is number => Number.isFinite(value);

/** Whether there is nothing to draw. */
export const isAllLeak = (points: readonly (Pick<Point, 'd'> | null)[] = []) =>
  points.every((point) => !isNumber(point?.d));

export const isKnown = ({ d, leak }: Pick<ChartDayPoint, 'd' | 'leak'>) => d !== null && !leak;

/** The index of the newest measured point, or -1. A value of 0 counts as not measured. */
export const getLastDataIndex = (points: readonly Pick<ChartDayPoint, 'd' | 'leak'>[]) =>
  points.findLastIndex(({ d, leak }) => isNumber(d) && d !== 0 && !leak);

export const toData = ({ d }: Partial<SensorDatum>) => (isNumber(d) ? d : null);

const toNextDay = (day: number) => dateTime.unix(day).add(1, 'day').unix();

/** Repeats the last point, but without a value in the future. */
const repeatLastPoint = <Item extends Point>(last: Item | undefined, ts: number): Item | Point => {
  const isAhead = ts > dateTime().unix();
  return { ...last, ts, d: isAhead ? null : (last?.d ?? null) };
};

/** The point at 24:00, which repeats the last one: a day's records end at 23:30. */
export const toLast30minData = <Item extends Point>(day: number, points: readonly Item[] = []) =>
  repeatLastPoint(points.at(-1), toNextDay(day));

/** The points after 23:30, repeated because their minutes are in the next day's record. */
export const toLast30minDataIn5min = <Item extends Point>(
  day: number,
  points: readonly Item[] = [],
) => {
  const start = toNextDay(day) - HALF_HOUR;
  return [1, 2, 3, 4, 5, 6].map((step) =>
    repeatLastPoint(points.at(-1), start + step * STEP * MINUTE),
  );
};

/** A day in 49 points, one each half hour from 0:00 to 24:00. */
export const toChartDayDataOf30min = ({ dayData, selectedDate }: ChartDay): ChartDayPoint[] => {
  const now = dateTime().unix();
  const points: ChartDayPoint[] = [];
  for (const record of dayData?.datas ?? []) {
    const { ts, leak } = record;
    const previous = points.at(-1);
    points.push(
      leak && previous && ts <= now ? { ...previous, ts, leak } : { ...record, d: toData(record) },
    );
  }
  return [...points, toLast30minData(selectedDate, points)];
};

/** A day in 289 points, one each five minutes. `toValue` combines up to five values. */
export const toChartDayDataOf5min = (
  { dayData, selectedDate }: ChartDay,
  toValue: (measured: number[]) => number,
): ChartDayPoint[] => {
  const now = dateTime().unix();
  const points: ChartDayPoint[] = [];
  for (const { ts: end, dd } of dayData?.datas ?? []) {
    for (let minute = 0; minute < 30; minute += STEP) {
      const ts = end - HALF_HOUR + (minute + STEP) * MINUTE;
      const minutes = dd?.slice(minute, minute + STEP) ?? [];
      const measured = minutes.filter(isMeasured);
      const previous = points.at(-1);
      if (measured.length) {
        const dNum = minutes.findLastIndex(isMeasured) + 1;
        points.push({ ts, d: toValue(measured), dNum });
      } else if (previous && ts <= now) points.push({ ts, d: previous.d, dNum: STEP, leak: -1 });
      else points.push({ ts, d: null, dNum: 0 });
    }
  }
  const whole = [...points, ...toLast30minDataIn5min(selectedDate, points)];
  // The first record is from before midnight.
  return whole.filter(({ ts }) => ts >= selectedDate);
};

const isMeasured = (value: number) => isNumber(value) && value >= 0;

/**
 * The index of the newest measured point. Leaves out the last six points of the day, which only
 * repeat the value of 23:30 and would make it look newer.
 */
export const getNewestOf5min = (points: readonly ChartDayPoint[]) =>
  getLastDataIndex(points.slice(0, -HALF_HOUR / MINUTE / STEP));

/** A sensor's day, by type. A type without a record of that day is absent. */
export const toLinesOfDay = (
  data: DataOfDevice<Record<string, DataPeriod>>,
  selectedDate: number,
  toLine: (day: ChartDay & { type: DataType }) => ChartDayPoint[],
): LinesOfDay =>
  Object.fromEntries(
    DATA_TYPES.flatMap((type) => {
      const dayData = data[type][selectedDate];
      return dayData ? [[type, toLine({ type, dayData, selectedDate })]] : [];
    }),
  );

/** The end of the minute that gave a point its value. */
export const toMinute = ({ ts, dNum = STEP }: ChartDayPoint) =>
  dateTime.unix(ts - (STEP - dNum) * MINUTE);

/** The end of a half hour, or now if it isn't over: it may already have a value. */
export const toPastTime = (ts: number) => dateTime.unix(Math.min(ts, dateTime().unix()));
