import { calcRemainingPoint, parseBillForJP } from './points';

test.each([
  [1000000, '1,000,000'],
  [1234.9, '1,234'],
  [0, '0'],
  [0.5, '0.5'],
  [0.25, '0.3'],
  [0.04, '0.0'],
  [-1.5, '-2'],
  [NaN, null],
  ['100', null],
  [undefined, null],
])('formats %s as %s', (value, text) => expect(parseBillForJP(value)).toBe(text));

test('returns 0 if there are more points than needed', () => {
  expect(calcRemainingPoint({ need: 100, have: 130 })).toBe(0);
  expect(calcRemainingPoint({ need: 100, have: 30 })).toBe(70);
  expect(calcRemainingPoint({ need: 100 })).toBe(100);
});
