import { dateTime } from '@/translations/dateTime';

import {
  existsAddress,
  getCurrentDeviceSequenceNumber,
  getSettingConstant,
  isFixedAddress,
  isNumber,
  rangeTimestamps,
  toChangedSiteAttribute,
  Utf8ArrayToStr,
  visibleItems,
} from './general';

test.each([
  ['a boil-up answer needs electricity', { waterheaterType: 'gas', boilupType: 'yes' }, null],
  ['and stays with it', { waterheaterType: 'electric', boilupType: 'yes' }, 'yes'],
  ['what was not answered clears nothing', { waterheaterType: 'electric', boilupType: null }, 'no'],
])('answers about a home: %s', (_, changes, boilupType) => {
  const current = Object.freeze({ gender: 'female', boilupType: 'no' });
  expect(toChangedSiteAttribute(current, changes)).toEqual({
    gender: 'female',
    waterheaterType: changes.waterheaterType,
    boilupType,
  });
});

test.each([
  ['three bytes', [0xe3, 0x81, 0x82], 'あ'],
  ['four bytes', [0xf0, 0xa0, 0xae, 0xb7, 0x41], '𠮷A'],
  ['an end inside a character', [0xc3], 'À'],
  ['stray bytes', [0x82, 0xff, 0x41], 'A'],
])('text from %s', (_, bytes, text) => {
  expect(Utf8ArrayToStr(bytes)).toBe(text);
  expect(Utf8ArrayToStr(new Uint8Array(bytes))).toBe(text);
});

test('terms keep every character', () => {
  const text = '第1条 𠮷田と髙橋 😀\r\n\r\nこの規約は…';
  expect(Utf8ArrayToStr(new TextEncoder().encode(text))).toBe(text);
});

test('new devices go on counting', () => {
  const deviceList = ['Sensor2', 'Sensor10', 'Sensor3a', 'Sensor 11', 'Hub20', undefined];
  const numbering = {
    model: 'touch',
    deviceNamePrefix: 'Sensor',
    deviceList: deviceList.map((name) => ({ name })),
  };
  expect(getCurrentDeviceSequenceNumber(numbering)).toBe(10);
  expect(getCurrentDeviceSequenceNumber({ ...numbering, deviceNamePrefix: 'Sens.r' })).toBe(0);
  const deviceModelOptionByModel = { touch: { sequenceNumber: 0 } };
  expect(getCurrentDeviceSequenceNumber({ ...numbering, deviceModelOptionByModel })).toBe(0);
});

test('a range ends before the period of its end', () => {
  const start = dateTime('2026-03-01T10:00:00').valueOf();
  const end = dateTime('2026-03-03T09:00:00').valueOf();
  const days = ['2026-03-01', '2026-03-02'].map((day) => dateTime(`${day}T00:00:00`));
  expect(rangeTimestamps({ start, end })).toEqual(days.map((day) => day.unix()));
  expect(rangeTimestamps({ start, end: start, unix: false })).toEqual([days[0]!.valueOf()]);
});

test('numbers as people write them', () => {
  expect([12, '-1.5', '.5', '+3'].every(isNumber)).toBe(true);
  expect(['', '1.', '1e3', 'x1', '1 ', null].some(isNumber)).toBe(false);
});

test('an address is fixed for residents of a known building', () => {
  const site = { groupId: 'minato-tower', sharedSiteType: 'resident' } as const;
  const address = { zipcode: '1080001', city: '港区' };
  expect(isFixedAddress({ site, address })).toBe(true);
  expect(isFixedAddress({ site, address: { ...address, zipcode: '108' } })).toBe(false);
  expect(isFixedAddress({ site: { ...site, sharedSiteType: 'owner' }, address })).toBe(false);
  expect(isFixedAddress({ site: { ...site, groupId: 'other' }, address })).toBe(false);
  expect(existsAddress(null)).toBe(false);
});

test('a hub without limits of its own carries what the first one does', () => {
  expect(getSettingConstant('gasalarm')).toBe(getSettingConstant('orvel'));
  expect(getSettingConstant('orvel3').MAXIMUM_NUMBER_OF_SETTING_RULES_TO_DEVICE).toBe(2);
});

test('only what the server shows is visible', () => {
  expect(visibleItems([{ display: 'true' }, {}])).toBe(false);
  expect(visibleItems([{ button: { display: true } }], 'button')).toBe(true);
  expect(visibleItems(undefined)).toBe(false);
});
