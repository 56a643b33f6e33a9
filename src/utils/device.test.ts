import {
  checkDisabledRegister,
  convertData,
  parseJsonToArray,
  parseJsonToObject,
  toMacAddressFormat,
  toOrvelDeviceName,
} from './device';

test.each([
  ['a1b2c3d4e5f6', 'a1:b2:c3:d4:e5:f6'],
  ['abc', 'ab:c'],
  [undefined, ''],
])('%s reads as an address', (text, expected) => {
  expect(toMacAddressFormat(text)).toBe(expected);
});

test.each([undefined, null, '', '{', 'null', '"text"'])('nothing usable in %j', (text) => {
  expect(parseJsonToArray(text)).toEqual([]);
  expect(parseJsonToObject(text)).toEqual({});
});

test('texts of a form lose the blanks around them', () => {
  expect(convertData({ name: '　はな 子 ', size: 2 })).toEqual({ name: 'はな 子', size: 2 });
});

test.each<[string, Parameters<typeof checkDisabledRegister>, boolean]>([
  ['gas, without a boil-up answer', ['car', 'gas', null, 'pv', false], false],
  ['electric, without one', ['car', 'electric', null, 'pv', true], true],
  ['electric, with one', ['car', 'electric', 'night', 'pv', true], false],
  ['no car answer', [undefined, 'gas', 'night', 'pv', false], true],
])('a form about the home: %s', (_, answers, isDisabled) => {
  expect(checkDisabledRegister(...answers)).toBe(isDisabled);
});

test('a hub is called after its model, or after what the home began with', () => {
  expect(toOrvelDeviceName({ model: 'orvel3' })).toBe('ORVEL Cellular');
  expect(toOrvelDeviceName({ model: 'new', initialModel: 'gasalarm' })).toBe('Gas Alarm');
  expect(toOrvelDeviceName()).toBe('ORVEL Hub');
});
