import { validateBarcode } from './customerCode';

test.each([
  ['home0001', true],
  ['490123456789', true],
  ['0x12ab34', true],
  ['Infinity', true],
  ['49012345', false],
  [' 123456 ', false],
  ['-1.5e+10', false],
  ['4901234567894', false],
  ['お客さま🍵', false],
  ['', false],
  [undefined, false],
])('accepts %j as a customer id: %s', (code, expected) => {
  expect(validateBarcode(code)).toBe(expected);
});
