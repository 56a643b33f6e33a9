import { toTempLabel, toTempUnit } from './temperature';

test.each([
  [25, '25', '℃'],
  ['22.5', '22.5', '℃'],
  ['up 2', '+2', '℃'],
  ['down 1', '-1', '℃'],
  ['standard', '標準', ''],
  [0, '', ''],
  [undefined, '', ''],
])('shows the reported temperature %j as "%s%s"', (value, label, unit) => {
  expect([toTempLabel(value), toTempUnit(value)]).toEqual([label, unit]);
});
