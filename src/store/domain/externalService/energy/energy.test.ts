import type { UsageItem } from '@/api/enertalk';
import { dateTime } from '@/translations';

import { rangeTimestamps, toMonthUsages, toSummaryDateInfo } from './periods';
import {
  calcAdd,
  calcMul,
  isGreaterThanMinUsage,
  sumData,
  toAverage,
  toCompareRate,
  toMean,
  toSummaryData,
  toTargetId,
  toUsageOfkWh,
  toUsageOfmWh,
  visibleBillUsage,
} from './summary';
import { getUsageUnit, parseBillForJP, parseTypeValue } from './texts';

const june = new Date(2026, 5, 1).getTime();
const may = new Date(2026, 4, 1).getTime();

const toItem = (timestamp: number, usage: number, charge?: number): UsageItem => ({
  timestamp,
  usage,
  ...(charge !== undefined && { bill: { charge } }),
});

beforeEach(() => {
  // Noon of 10 June: 9.5 of 30 days have passed.
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
});
afterEach(() => jest.useRealTimers());

describe("a home's month", () => {
  test("is forecast from its use until now, and has the charge of the server's bill", () => {
    const summary = toSummaryData({
      period: 'month',
      targetId: 'main',
      usageMap: {
        id: 'main',
        [june]: toItem(june, 90e6, 0),
        [may]: toItem(may, 250e6, 7000),
      },
    });
    expect(summary.forecast.usage).toBeCloseTo(284_210_526.3, 1);
    expect(summary.forecast.charge).toBeCloseTo(7673.68, 2);
    expect(parseBillForJP(summary.forecast.charge)).toBe('7,673');
    expect(summary.current).toEqual({ usage: 90e6, charge: 0 });
    expect(summary.last).toEqual({ usage: 250e6, charge: 7000 });
  });

  test('has a forecast that only changes with a new reading', () => {
    const usageMap = { readAt: Date.now(), [june]: toItem(june, 90e6) };
    jest.setSystemTime(new Date(2026, 5, 12));
    const { forecast } = toSummaryData({ period: 'month', targetId: 'main', usageMap });
    expect(forecast.usage).toBeCloseTo(284_210_526.3, 1);
  });

  test('has a forecast that is never below the current charge', () => {
    const usageMap = { readAt: Date.now(), [june]: toItem(june, 90e6, 8000) };
    const { forecast } = toSummaryData({ period: 'month', targetId: 'main', usageMap });
    expect(forecast.charge).toBe(8000);
  });

  test('gives a machine its share of the forecast', () => {
    const figure = (kWh: number) => ({ usage: kWh * 1e6, charge: null });
    const monthData = {
      timestamp: toSummaryDateInfo('month').current,
      current: figure(100),
      forecast: figure(300),
      last: figure(0),
    };
    const { current, forecast, last } = toSummaryData({
      period: 'month',
      targetId: 'fridge',
      usageMap: { [june]: toItem(june, 20e6, 999), [may]: toItem(may, 0, 5) },
      monthData,
    });
    expect(forecast).toEqual({ usage: 60e6, charge: 1620 });
    expect(current.charge).toBe(540);
    expect(last.charge).toBeNull();
  });

  test('has no figures without any records', () => {
    const summary = toSummaryData({ period: 'month', targetId: 'main', usageMap: {} });
    expect(summary.current).toEqual({ usage: undefined, charge: null });
    expect(summary.forecast).toEqual({ usage: NaN, charge: null });
    expect(visibleBillUsage(summary)).toBe(false);
  });
});

test("a home's day has no bill, so its price is estimated", () => {
  const today = new Date(2026, 5, 10).getTime();
  const usageMap = { readAt: Date.now(), [today]: toItem(today, 4e6) };
  const { current, forecast } = toSummaryData({ period: 'day', targetId: 'main', usageMap });
  expect([current.charge, forecast.charge]).toEqual([108, 216]);
});

test('figures show from three kilowatt-hours on', () => {
  expect([2_999_999, 3_000_000, undefined].map(isGreaterThanMinUsage)).toEqual([
    false,
    true,
    false,
  ]);
});

test.each([
  ['100', null],
  [0, '0.0'],
  [0.45, '0.5'],
  [0.96, '1.0'],
  [999.99, '999'],
  [1234.9, '1,234'],
  [-1234.5, '-1,235'],
])('formats %p yen as %p', (value, text) => expect(parseBillForJP(value)).toBe(text));

test.each([
  [999, 'mW'],
  [1000, 'W'],
  [999_999, 'W'],
  [1_000_000, 'kW'],
  [-1500, 'W'],
  [null, ''],
])('shows %p in the unit %p', (value, unit) => expect(getUsageUnit(value)).toBe(unit));

test.each([
  [{ type: 'usage', value: 2_345_678, isAmount: true, isFloat: true, showUnit: true }, '2.3kWh'],
  [{ type: 'usage', value: 1_234_567, isFloat: true, showUnit: true }, '1.2kW'],
  [{ type: 'voltage', value: 101_500, isFloat: true, showUnit: true }, '101.5V'],
  [{ type: 'percentage', value: 12.5, showUnit: true }, '13'],
  [{ type: 'percentage', value: NaN }, '0'],
  [{ type: 'usage', value: undefined, isAmount: true, showUnit: true }, '-'],
])('formats %p as %p', (options, text) => expect(parseTypeValue(options)).toBe(text));

test('returns the start of each period in a range, and always of the first one', () => {
  const toDates = (start: Date, end: Date, period: 'day' | 'month') =>
    rangeTimestamps({ start, end, period, unix: false }).map((slot) =>
      new Date(slot).toLocaleDateString('sv'),
    );
  const day = new Date(2026, 0, 31, 5);
  expect(toDates(day, day, 'day')).toEqual(['2026-01-31']);
  expect(toDates(day, new Date(2026, 2, 1), 'month')).toEqual(['2026-01-01', '2026-02-01']);
  expect(rangeTimestamps({ start: day, end: day })).toEqual([
    new Date(2026, 0, 31).getTime() / 1000,
  ]);
});

test('returns the records of a month in chronological order, without missing days', () => {
  const at = (date: number) => new Date(2026, 5, date).getTime();
  const usageMap = {
    [at(30)]: toItem(at(30), 2),
    [at(2)]: toItem(at(2), 1),
    [may]: toItem(may, 9),
  };
  expect(toMonthUsages(usageMap, at(15)).map(({ usage }) => usage)).toEqual([1, 2]);
});

test('calculates sums, rates, averages and products', () => {
  expect([toCompareRate(0, 50), toCompareRate(200, 150), toCompareRate(200, 250)]).toEqual([
    0, 25, -25,
  ]);
  expect(calcMul(1.1, 27)).toBe(29.7);
  expect(calcMul(-0.07, 1e-7)).toBe(-7e-9);
  expect(calcMul(NaN, 27)).toBeNaN();
  expect([calcAdd(0.1, 0.2), calcAdd(-1e-7, 30), calcAdd(1.2)]).toEqual([0.3, 29.9999999, 1.2]);
  expect([calcAdd(49694.95, -49746.85), calcAdd(1e21, 1), calcAdd()]).toEqual([-51.9, 1e21, 0]);
  expect(toMean({})).toEqual({ usageOfkWh: 0, charge: 0 });
  expect([toAverage(9, 0), toAverage(null, 3), toAverage(9, 3)]).toEqual([null, 0, 3]);
  expect(sumData([], 'usage')).toEqual({ usage: 0 });
  expect(sumData([{ usage: 2 }, { usage: 3 }], 'usage')).toEqual({ usage: 5 });
  expect(sumData([{ usage: 2 }, {}], 'usage').usage).toBeNaN();
  expect([toUsageOfkWh(2_500_000), toUsageOfkWh(NaN), toUsageOfmWh(2.5)]).toEqual([2.5, 0, 2.5e6]);
});

test('uses the whole home for a screen without a machine', () => {
  expect(toTargetId({ tagId: '', route: { params: {} } })).toBe('main');
  expect(toTargetId({ route: { params: { tagId: 'fridge' } } })).toBe('fridge');
  expect(toTargetId({ tagId: 'aircon', route: { params: { tagId: 'fridge' } } })).toBe('aircon');
});

test('leaves out the period in which a range ends', () => {
  const start = dateTime('2026-03-01T10:00:00').valueOf();
  const end = dateTime('2026-03-03T09:00:00').valueOf();
  const days = ['2026-03-01', '2026-03-02'].map((day) => dateTime(`${day}T00:00:00`));
  expect(rangeTimestamps({ start, end })).toEqual(days.map((day) => day.unix()));
  expect(rangeTimestamps({ start, end: start, unix: false })).toEqual([days[0]!.valueOf()]);
});
