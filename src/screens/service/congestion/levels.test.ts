import { OPTION, toCongestionLevel, toRange } from './levels';

const { range } = OPTION.ORVEL_3.threshold.sniffer;

test.each([
  [10, range, 1],
  [10.5, range, 2],
  [39, range, 4],
  [39.5, range, 5],
  [80, range, 5],
  [80, [10, 20, 30], 3],
])('%d people with the bounds %j are level %d', (value, bounds, level) => {
  expect(toCongestionLevel(value, bounds)).toBe(level);
});

test('uses the default bounds for a hub without its own', () => {
  expect(toRange({})).toBe(range);
  expect(toRange({ option: { threshold: { sniffer: { value: 3 } } } })).toBe(range);
  expect(toRange({ option: { threshold: { sniffer: { range: [1, 2] } } } })).toEqual([1, 2]);
});
