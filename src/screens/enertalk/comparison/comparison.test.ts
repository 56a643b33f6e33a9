import { toMean, type UsageSummary } from '@/store/domain/externalService/energy/summary';

import { calcXScale, calcYScale, toMeanPosition, toPointPosition } from './graph';
import { toMonthSummaryLabel, toMonthSummaryTitle, toPeakLabels } from './monthLabels';
import { toComparisonTitle } from './toComparisonTitle';

// 8,100 yen.
const mean = toMean({ usageOfkWh: 300 });

test.each([
  [8100.9, '似たご家庭とほぼ同じです'],
  [8250, '似たご家庭より150円高いです'],
  [8000, '似たご家庭より100円安いです'],
])('compares a forecast of %p yen with 8,100', (charge, text) => {
  const monthData = { forecast: { charge } } as UsageSummary;
  const title = toComparisonTitle({ monthData, mean, visible: true });
  expect(Object.values(title).join('')).toBe(text);
  expect(Object.values(toComparisonTitle({ monthData, mean, visible: false }))).toEqual([
    '集計中です',
  ]);
});

test('returns the height of the next point of the curve, and null beyond the last one', () => {
  const items = { x: [0, 200, 400], y: [0, 0.5, 0.25], mean, points: [] };
  const scales = { x: calcXScale([0, 400], 100), y: calcYScale([0, 1], 100, 0) };
  expect(toMeanPosition({ items, ...scales })).toEqual({ x: 75, y1: 100, y2: 75 });
  const toPlace = (point: number) => toPointPosition({ point, items, ...scales });
  expect([toPlace(200), toPlace(401)]).toEqual([{ x: 50, y: 50 }, null]);
});

describe('the labels of a month', () => {
  const none = { peakTime: { start: null, end: null } };
  const sunday = { peakDay: +new Date(2026, 5, 7), peakWeekday: '0' };
  const thisMonth = { ...sunday, peakTime: { start: '23', end: 0 } };

  test.each([
    [thisMonth, false, ['6月7日', '日曜日', '23:00-00:00']],
    [thisMonth, true, ['-', '-', '-']],
    [none, false, ['集計データなし', '集計データなし', '集計データなし']],
  ])('returns the peaks of %p, loading %p', (month, loading, labels) => {
    const peaks = toPeakLabels({ thisMonth: month, lastMonth: none, loading } as never);
    expect(peaks.map(({ label }) => label)).toEqual(labels);
    expect(peaks.map(({ subLabel }) => subLabel)).toEqual(Array(3).fill('前月: -'));
  });

  test.each([
    [{ usage: 250e6, charge: 7000.5 }, ['7,000', '250.0', 'kWh']],
    [{ usage: 0, charge: 0 }, ['0.0', '0.0', 'mWh']],
    // The bill of a day is missing, so the sum is unknown.
    [{ usage: 2500, charge: NaN }, ['データなし', '2.5', 'Wh']],
  ])('returns the sums of %p', (month, expected) => {
    const labels = toMonthSummaryLabel({ month, mean: { hasError: true }, loading: false });
    expect(labels.meanChargeLabel).toBe('データなし');
    expect([labels.monthChargeLabel, labels.monthUsageLabel, labels.monthUsageUnit]).toEqual(
      expected,
    );
  });

  test('names a past month by its number, without the year', () => {
    expect(toMonthSummaryTitle(+new Date(2020, 3, 1)).achievementTitle).toBe('<4月の実績>');
  });
});
