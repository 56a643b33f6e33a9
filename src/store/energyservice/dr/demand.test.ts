import type { DrDemand } from '@/api/energyservice/dr';

import {
  formatValue,
  formatValueForExternal,
  rangeTimestamps,
  sumData,
  sumDataDecimal,
  toTargetDatas,
} from '../numbers';
import {
  convertToSaveCO2,
  getDrStatus,
  isAggregatingMission,
  isClosedMission,
  isFinishedMission,
  toDrDemand,
} from './demand';

const START = new Date(2026, 11, 22, 21).getTime() / 1000;
const END = START + 3600;

afterEach(() => jest.useRealTimers());

test.each([
  // accepted, status, moment, what the member sees
  [0, 0, START - 1, 'recruiting'],
  [0, 0, START, 'finished'],
  [0, 1, START - 1, null],
  [0, 1, START, 'finished'],
  [2, 0, START - 1, null],
  [2, 0, START, 'finished'],
  ['1', 0, START, 'finished'],
  [1, 0, START - 1, 'participated'],
  [1, 0, END, 'participated'],
  [1, 0, END + 1, 'aggregating'],
  [1, 1, END + 1, 'success'],
  [1, 2, END + 1, 'failure'],
  [1, 3, END + 1, 'failure_aggregate'],
  [1, 4, END + 1, null],
  [1, '1', END + 1, null],
])(
  'the status of a demand with accepted %j and status %j at %i is %s',
  (accepted, status, now, expected) => {
    jest.useFakeTimers({ now: now * 1000 });
    const demand = { accepted, status, start: START, end: END } as Partial<DrDemand>;
    expect(getDrStatus(demand)).toBe(expected);
  },
);

test('tells which statuses are finished, closed or aggregating', () => {
  const states = ['recruiting', 'aggregating', 'finished', 'failure_aggregate', null] as const;
  expect(states.filter(isFinishedMission)).toEqual(['aggregating', 'finished']);
  expect(states.filter(isClosedMission)).toEqual(['finished']);
  expect(states.filter(isAggregatingMission)).toEqual(['aggregating']);
});

test('truncates the amounts of a demand, but never shows a shortfall as 0', () => {
  const demand = { drDemandId: '1', start: START, end: END, accepted: 1, status: 2 };
  const toOver = (drType: string | undefined, overUsage: number | null) =>
    toDrDemand({ ...demand, drType, overUsage }).display.overUsage;
  expect([toOver('2', 1.2), toOver('1', 1.2), toOver('2', 0)]).toEqual(['1.21', '1.20', '0.01']);
  expect([toOver('2', null), toOver(undefined, null)]).toEqual(['0.00', '0.00']);
  expect(toDrDemand({ ...demand, baseline: 12345.678, usage: 2.3 })).toMatchObject({
    drType: '1',
    drStatus: 'failure',
    point: 0,
    pointMax: 0,
    display: { baseline: '12,345.67', usage: '2.30', savingUsage: '0.00' },
  });
});

test('formats and sums amounts, and lists the periods of a range', () => {
  expect([undefined, 1, 3, 10].map(convertToSaveCO2)).toEqual(['0.00', '0.50', '1.51', '5.03']);
  expect([1234.5, '-1.239', null].map((value) => formatValue(value))).toEqual(['1,234', '-1', '0']);
  expect(formatValue(-1.239, { isFloat: true })).toBe('-1.23');
  expect(formatValueForExternal(2.39, { isFloat: true })).toBe('2.3');
  expect(sumData([{ d: 2 }, {}, { d: 3 }])).toEqual({ d: 5 });
  expect(sumDataDecimal([{ kWh: 0.1 }, { kWh: null }, { kWh: 0.2 }], 'kWh')).toEqual({ kWh: 0.3 });

  const at = (month: number, day: number) => new Date(2026, month, day).getTime() / 1000;
  const range = { start: at(0, 31) + 60, end: at(3, 2), period: 'month' } as const;
  expect(rangeTimestamps(range)).toEqual([at(0, 1), at(1, 1), at(2, 1)]);
  expect(rangeTimestamps({ start: START, end: END, includeEndDate: true })).toEqual([
    at(11, 22),
    at(11, 22),
  ]);
  expect(toTargetDatas({ 5: { ts: 5, d: 1 } }, [5, 6])).toEqual([{ ts: 5, d: 1 }, { ts: 6 }]);
});
