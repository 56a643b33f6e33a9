import { palette } from '@/view/palette';

import { toChartData, toXAxisData, toXAxisFormatLabel, type UsageChartEntry } from './chartData';
import {
  findLastIndex,
  toComapreRateLabel,
  toCompareBillLabel,
  visibleCompareValue,
} from './usageLabels';

const toEntry = (ts: number, usage: number | null): UsageChartEntry => ({
  ts,
  d: { usage, charge: null },
});

test.each([
  ['thisMonth', 7000, 8000, '先月より - 1,000円(12.5%)'],
  ['today', 300, 200, '昨日より + 100円(50.0%)'],
  ['today', 300, 300, '昨日より - 0.0円(0.0%)'],
  ['thisMonth', 7000, null, '先月より - 0.0円(0.0%)'],
] as const)('compares the charges for %s: %p after %p', (tab, charge, before, text) => {
  const compared = { charge, last: { charge: before } };
  const isIncreased = charge > (before ?? NaN);
  expect(toCompareBillLabel({ tab, isIncreased, ...compared }) + toComapreRateLabel(compared)).toBe(
    text,
  );
});

describe('on the first of June', () => {
  beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 5, 1, 0, 30) }));
  afterEach(() => jest.useRealTimers());

  test.each([
    ['added today', new Date(2026, 5, 1, 0, 10), [false, false]],
    ['added yesterday', new Date(2026, 4, 31, 20), [true, true]],
    ['of unknown age', undefined, [false, false]],
  ])('compares only with a period in which the meter existed: %s', (_, createdAt, expected) => {
    const site = { createdAt: createdAt?.getTime() };
    const tabs = ['thisMonth', 'today'] as const;
    expect(tabs.map((tab) => visibleCompareValue({ usageType: 'forecast', tab, site }))).toEqual(
      expected,
    );
    expect(visibleCompareValue({ usageType: 'current', tab: 'today', site })).toBe(false);
  });
});

test('selects the last bar with usage, or else the last entry', () => {
  const toIndex = (...usages: (number | null)[]) =>
    findLastIndex(usages.map((usage, index) => toEntry(index, usage)));
  expect([toIndex(1, 2, 0, null), toIndex(0, null, 0)]).toEqual([1, 2]);
});

test('colours weekends, and returns one more x axis entry than there are hours', () => {
  const days = [5, 6, 7].map((date) => toEntry(new Date(2026, 5, date).getTime(), 1));
  expect(toChartData(days).map(({ options }) => options?.fill)).toEqual([
    undefined,
    palette.lightBlue500,
    palette.redA400,
  ]);
  expect(days.map(toXAxisFormatLabel)).toEqual(['5日', '6日', '7日']);
  const midnight = new Date(2026, 5, 1).getTime();
  expect(toXAxisData([toEntry(midnight, 1)]).map(({ ts }) => ts - midnight)).toEqual([
    0, 3_600_000,
  ]);
});
