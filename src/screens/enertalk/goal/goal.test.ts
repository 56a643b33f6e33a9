import type { UsageItem } from '@/api/enertalk';

import { isGoal, toGoalForm, toGoalSetting } from './goalForm';
import { toAvg3MonthsUsage, toComparisonLabel, toLastYearMonthUsage } from './referenceValues';

test.each([
  ['300', 'usage', 300_000_000],
  ['0.5', 'usage', 500_000],
  ['0500', 'charge', 500],
  ['5000.7', 'charge', 5000],
] as const)('stores %p (%s) as %p, and keeps the other goals', (goal, type, value) => {
  const fridge = { type: 'charge', goal: 1 } as const;
  expect(isGoal({ goal, type })).toBe(true);
  const goals = toGoalSetting({ targetId: 'main', goalSetting: { fridge }, goal, type });
  expect(goals).toEqual({ fridge, main: { type, goal: value } });
});

test.each(['', '0', '00', '-5', 'abc', '12abc'])('rejects %p as a goal', (goal) => {
  expect([isGoal({ goal, type: 'charge' }), isGoal({ goal, type: 'usage' })]).toEqual([
    false,
    false,
  ]);
});

test('fills the field with the stored goal', () => {
  expect(toGoalForm({ type: 'usage', goal: 300_000_000 })).toEqual({ goal: '300', type: 'usage' });
  expect(toGoalForm(undefined)).toEqual({ goal: '0', type: 'charge' });
});

describe('in June', () => {
  beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 5, 15) }));
  afterEach(() => jest.useRealTimers());

  const toUsages = (...items: [year: number, month: number, usage: number, charge?: number][]) =>
    Object.fromEntries(
      items.map(([year, month, usage, charge]) => {
        const timestamp = new Date(year, month - 1, 1).getTime();
        return [timestamp, { timestamp, usage, bill: { charge } } satisfies UsageItem];
      }),
    );
  const year = [2025, 6, 4e6, 500] as const;
  const spring = [
    [2026, 3, 3e6, 300],
    [2026, 4, 2e6, 200],
    [2026, 5, 1e6, 100],
  ] as const;

  test.each([
    ['main', toUsages([...spring[0]], [...spring[1]], [...spring[2]]), { usage: 2e6, charge: 200 }],
    [
      'fridge',
      toUsages([...spring[0]], [...spring[1]], [...spring[2]]),
      { usage: 2e6, charge: 54 },
    ],
    ['main', toUsages([...spring[0]], [...spring[2]]), { usage: NaN, charge: NaN }],
    ['main', toUsages([...spring[0]], [...spring[1]], [2026, 5, 1e6]), { usage: 2e6, charge: NaN }],
  ])('returns the average of three months for %s', (targetId, usageMap, expected) => {
    expect(toAvg3MonthsUsage({ period: 'month', targetId, usageMap })).toEqual(expected);
  });

  test('returns the figures of a year ago, and those of similar households', () => {
    const options = { period: 'month', usageMap: toUsages([...year]) } as const;
    expect(toLastYearMonthUsage({ ...options, targetId: 'main' }).charge).toBe(500);
    expect(toLastYearMonthUsage({ ...options, targetId: 'fridge' }).charge).toBe(108);
    expect(toComparisonLabel({ mean: 300 }).item).toEqual({ charge: '8,100円', usage: '300kWh' });
    for (const nobody of [{}, { mean: null }])
      expect(toComparisonLabel(nobody).item).toEqual({ charge: '-', usage: '-' });
  });
});
