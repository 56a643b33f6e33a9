import { getSettingConstant, toMacAddressFormat, toOrvelDeviceName } from './models';

test('a hub without limits of its own carries what the first one does', () => {
  expect(getSettingConstant('gasalarm')).toBe(getSettingConstant('orvel'));
  expect(getSettingConstant('orvel3').MAXIMUM_NUMBER_OF_SETTING_RULES_TO_DEVICE).toBe(2);
});

test('a hub is called after its model, or after what the home began with', () => {
  expect(toOrvelDeviceName({ model: 'orvel3' })).toBe('ORVEL Cellular');
  expect(toOrvelDeviceName({ model: 'new', initialModel: 'gasalarm' })).toBe('Gas Alarm');
  expect(toOrvelDeviceName()).toBe('ORVEL Hub');
});

test.each([
  ['a1b2c3d4e5f6', 'a1:b2:c3:d4:e5:f6'],
  ['abc', 'ab:c'],
  [undefined, ''],
])('%s reads as an address', (text, expected) => {
  expect(toMacAddressFormat(text)).toBe(expected);
});
