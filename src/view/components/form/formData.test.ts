import { convertData, isNumber } from './formData';

test('texts of a form lose the blanks around them', () => {
  expect(convertData({ name: '　はな 子 ', size: 2 })).toEqual({ name: 'はな 子', size: 2 });
});

test('numbers as people write them', () => {
  expect([12, '-1.5', '.5', '+3'].every(isNumber)).toBe(true);
  expect(['', '1.', '1e3', 'x1', '1 ', null].some(isNumber)).toBe(false);
});
