import type { SensorDatum } from '@/api/data';
import { dateTime } from '@/translations/dateTime';

import {
  toHalfHourSlots,
  toHumidityPoints,
  toMagnetPoints,
  toTemperaturePoints,
} from './dayPoints';

const day = dateTime('2026-12-22').startOf('day');
const slots = toHalfHourSlots(day.valueOf());

const toRecords = (count: number, toDatum: (slot: number) => Partial<SensorDatum>): SensorDatum[] =>
  Array.from({ length: count }, (_, slot) => ({ ts: 0, leak: 0, ...toDatum(slot) }));

/** The line of the day, at the hour `at` of that day. By default, the day is over. */
const toPoints = (records: SensorDatum[], { at = 24, createdAt = 0 } = {}) => {
  jest.useFakeTimers({ now: day.add(at * 60, 'minute').valueOf() });
  const points = toTemperaturePoints({ slots, records, createdAt });
  jest.useRealTimers();
  return points;
};

test('returns the 48 half hours of a day, from midnight', () => {
  expect(slots).toHaveLength(48);
  expect([slots[0], slots.at(-1)]).toEqual([day.unix(), day.unix() + 47 * 1800]);
});

test('repeats the last value until now, and marks later points as in the future', () => {
  const points = toPoints(
    toRecords(20, (slot) => ({ d: slot })),
    { at: 10 + 10 / 60 },
  );
  expect(points[19]).toMatchObject({ value: 19, label: '19℃', leak: false });
  expect(points[20]).toEqual({ timestamp: slots[20], value: 19, leak: true });
  expect(points[21]).toMatchObject({ value: 0, isAfter: true });
  expect(points.slice(21).every(({ isAfter }) => isAfter)).toBe(true);
});

test('marks the points from before the sensor was registered', () => {
  const points = toPoints(
    toRecords(48, () => ({ d: 20 })),
    { createdAt: slots[20]! + 600 },
  );
  expect(points.findIndex(({ isBefore }) => !isBefore)).toBe(21);
  expect(points[20]).toMatchObject({ value: 0, leak: false });
});

test('returns a line at 0 for a day without records', () => {
  expect(toPoints([])).toEqual(slots.map((timestamp) => ({ timestamp, value: 0, leak: true })));
});

test('labels a point with the measured value, even if the line is drawn at another one', () => {
  const frost = toPoints(toRecords(2, (slot) => (slot ? { d: null, leak: 1 } : { d: -3.2 })));
  expect(frost[0]).toMatchObject({ value: 0, label: '-3.2℃' });
  expect(frost[1]).toMatchObject({ value: 0, leak: true });
  const [moist] = toHumidityPoints({ slots, records: toRecords(1, () => ({ d: 104 })) });
  expect(moist).toMatchObject({ value: 104, label: '104%' });
});

test('returns the events of the magnet at their own times', () => {
  const records = [
    { ts: 100, open: 1 },
    { ts: 200, leak: 1 },
    { ts: 350, open: 0, leak: 0 },
  ] as SensorDatum[];
  expect(toMagnetPoints(records)).toEqual([
    { timestamp: 100, value: 1 },
    { timestamp: 350, value: 0 },
  ]);
});
