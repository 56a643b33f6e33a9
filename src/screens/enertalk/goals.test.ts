import type { UsageSummary } from '@/store/domain/externalService/energy/summary';

import { isExceededGoal, isOverForecast, toCardColor, toGoalRate, toTargetLabel } from './goals';

const toSummary = (current: number, forecast: number): UsageSummary => ({
  timestamp: { start: 0, end: 1 },
  current: { charge: current, usage: current * 1000 },
  forecast: { charge: forecast, usage: forecast * 1000 },
  last: { charge: null },
});
const colors = { good: 'good', bad: 'bad' };

test.each([
  ['charge', 5000, 5000, false, 'good'],
  ['charge', 5000, 5001, true, 'bad'],
  ['usage', 5_000_000, 5001, true, 'bad'],
] as const)('compares the %s goal %p to forecast %p', (type, goal, forecast, isOver, color) => {
  const options = {
    targetId: 'main',
    goalSetting: { main: { type, goal } },
    monthSummary: toSummary(100, forecast),
  };
  expect(isOverForecast(options)).toBe(isOver);
  expect(toCardColor({ ...options, visible: true, colors })).toBe(color);
  expect(toCardColor({ ...options, visible: false, colors })).toBeNull();
  expect(toCardColor({ ...options, targetId: 'fridge', visible: true, colors })).toBeNull();
});

test.each([
  [0, '100', '目標まで残り100%'],
  [6600, '34', '目標まで残り34%'],
  // 40 yen are left, so the goal isn't missed.
  [9960, '1', '目標まで残り1%'],
  [10_000, '0', '今月の目標を超えました'],
  [12_000, '0', '今月の目標を超えました'],
])('returns what is left of a goal of 10,000 yen after %p', (used, rate, label) => {
  const goal = { type: 'charge', goal: 10_000 } as const;
  const options = {
    targetId: 'main',
    goalSetting: { main: goal },
    monthSummary: toSummary(used, 0),
  };
  expect(toGoalRate(options)).toBe(rate);
  expect(isExceededGoal(toGoalRate(options))).toBe(rate === '0');
  expect(toTargetLabel(goal, toGoalRate(options))).toBe(label);
});

test.each([
  ['charge', { usage: 0, charge: null }, '目標まで残り100%'],
  ['usage', { usage: 0, charge: null }, '目標まで残り100%'],
  ['charge', { usage: 5000, charge: null }, '集計中'],
  ['usage', { charge: null }, '集計中'],
  ['usage', undefined, '集計中'],
] as const)('compares a %s goal to %p only if its figure is known', (type, current, label) => {
  const goal = { type, goal: 5000 };
  const options = { targetId: 'fridge', goalSetting: { fridge: goal } };
  const rate = toGoalRate({ ...options, monthSummary: { current } });
  expect(toTargetLabel(goal, rate)).toBe(label);
  expect(isExceededGoal(rate)).toBe(false);
});

test('returns a label that offers to set a goal if there is none', () => {
  expect(toTargetLabel(undefined, toGoalRate({ targetId: 'main' }))).toBe('目標を設定する');
});
