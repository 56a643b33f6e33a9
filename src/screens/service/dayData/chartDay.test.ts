import type { SensorDatum } from '@/api/data';
import { dateTime } from '@/translations/dateTime';

import { toChartDayDataOf5minAvg } from '../congestion/selectors';
import { toCo2DayDataOf5min } from '../ventilation/airDay';
import {
  getLastDataIndex,
  getNewestOf5min,
  isAllLeak,
  toChartDayDataOf30min,
  toMinute,
} from './chartDay';

const day = dateTime('2026-12-22');
const selectedDate = day.unix();
const at = (time: string) => dateTime(`2026-12-22 ${time}`).unix();
const indexOf = (hour: number) => hour * 12;

/** A day as the server sends it. The `ts` of a record is the end of its half hour. */
const toDay = (toRecord: (ts: number, index: number) => Partial<SensorDatum>) => ({
  selectedDate,
  dayData: {
    datas: Array.from({ length: 48 }, (_, index): SensorDatum => {
      const ts = selectedDate + index * 1800;
      return { ts, leak: 0, ...toRecord(ts, index) };
    }),
  },
});

/** A day with the same value in each minute, except for `others`, by index of the half hour. */
const toMinutes = (others: Record<number, number[]>) =>
  toDay((_, index) => {
    const dd = Array<number>(30).fill(500);
    (others[index] ?? []).forEach((value, minute) => (dd[minute] = value));
    return { d: 500, dd };
  });

const seenAt = (time: string) => jest.useFakeTimers({ now: dateTime(time).valueOf() });
beforeEach(() => seenAt('2026-12-23 09:00'));
afterEach(() => jest.useRealTimers());

test('returns a point for each five minutes of a past day, from midnight to midnight', () => {
  const points = toCo2DayDataOf5min(toMinutes({ 47: Array(30).fill(700) }));
  expect(points).toHaveLength(289);
  expect([points[0]!.ts, points.at(-1)!.ts]).toEqual([selectedDate, day.add(1, 'day').unix()]);
  // The minutes after 23:30 are in the first record of the next day.
  expect(points.slice(-7).map(({ d }) => d)).toEqual(Array(7).fill(700));
});

test.each([
  ['uses the newest minute', toCo2DayDataOf5min, [400, -1, 420, -1, -1], { d: 420, dNum: 3 }],
  ['averages the people', toChartDayDataOf5minAvg, [4, -1, 6, -1, -1], { d: 5, dNum: 3 }],
  [
    'repeats the previous value if none was measured',
    toCo2DayDataOf5min,
    [-1, -1, -1, -1, -1],
    { d: 500, dNum: 5, leak: -1 },
  ],
])('for five minutes, %s', (_, toPoints, minutes, expected) => {
  const points = toPoints(toMinutes({ 21: minutes }));
  const point = points[indexOf(10) + 1]!;
  expect(point).toEqual({ ts: at('10:05'), ...expected });
  expect(toMinute(point).format('HH:mm')).toBe(`10:0${expected.dNum}`);
});

test('returns points without a value for half hours without minutes', () => {
  const points = toCo2DayDataOf5min(toDay(() => ({ d: null, dd: null, leak: 1 })));
  expect(points).toHaveLength(289);
  expect(isAllLeak(points)).toBe(true);
});

test('finds the newest measured point of today, and returns no value for the future', () => {
  seenAt('2026-12-22 10:12');
  const points = toCo2DayDataOf5min(
    toDay((ts) => ({
      dd: Array.from({ length: 30 }, (_, minute) => {
        const end = ts - 1800 + (minute + 1) * 60;
        return end <= at('10:03') ? 600 : -1;
      }),
    })),
  );
  expect(points.slice(indexOf(10) + 1, indexOf(10) + 4)).toEqual([
    { ts: at('10:05'), d: 600, dNum: 3 },
    { ts: at('10:10'), d: 600, dNum: 5, leak: -1 },
    { ts: at('10:15'), d: null, dNum: 0 },
  ]);
  expect(getLastDataIndex(points)).toBe(indexOf(10) + 1);
  expect(points.at(-1)!.d).toBeNull();
});

test('shortly before midnight, the newest value is that of 23:30', () => {
  seenAt('2026-12-22 23:50');
  const points = toCo2DayDataOf5min(toMinutes({}));
  const newest = points[getNewestOf5min(points)]!;
  expect(toMinute(newest).format('HH:mm')).toBe('23:30');
});

test('repeats the previous value for half hours without one, but not in the future', () => {
  seenAt('2026-12-22 10:10');
  const points = toChartDayDataOf30min(
    toDay((ts, index) =>
      index === 0 || index === 19 || ts > at('10:10') ? { d: null, leak: 1 } : { d: index },
    ),
  );
  expect(points).toHaveLength(49);
  expect(points[0]).toMatchObject({ d: null });
  expect(points[19]).toEqual({ ts: at('09:30'), d: 18, leak: 1 });
  expect(points.slice(21).every(({ d }) => d === null)).toBe(true);
  expect(getLastDataIndex(points)).toBe(20);
});

test('recognises a line without values, which has no newest point', () => {
  expect([isAllLeak(), isAllLeak([null, { d: null }]), isAllLeak([{ d: 0 }])]).toEqual([
    true,
    true,
    false,
  ]);
  expect(getLastDataIndex([{ d: 0 }, { d: null }])).toBe(-1);
});
