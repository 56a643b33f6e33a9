import { convertData, isNumber } from './formData';

test('removes white space around the texts of a form', () => {
  expect(convertData({ name: '　はな 子 ', size: 2 })).toEqual({ name: 'はな 子', size: 2 });
});

test('accepts signs and decimals in numbers, but no exponents, spaces or other characters', () => {
  expect([12, '-1.5', '.5', '+3'].every(isNumber)).toBe(true);
  expect(['', '1.', '1e3', 'x1', '1 ', null].some(isNumber)).toBe(false);
});
