import { findRemoconData } from '@/store/domain/service/remocon/categories';
import { toControlDeviceIds } from '@/store/domain/service/remocon/controllers';

import {
  filterAirTypeButtons,
  findButton,
  findMaker,
  findRemocon,
  getMakers,
  getRemocons,
  toDevType,
  toMaker,
} from './helper';
import { getRemocon } from './remocon';

const presetOf = (...ids: string[]) => ({
  signal: { button: ids.map((id) => ({ id, code: `code${id}`, buttonname: id })) },
});

test.each([
  ['0210000D', '2', '16', 'ダイキン'],
  ['00010001', '0', '1', 'ソニー'],
  ['03000006', '3', '0', 'Panasonic'],
  ['01000001', '1', '0', undefined],
  ['', undefined, 'NaN', undefined],
])('the preset "%s" is of type %s, from maker %s', (id, type, maker, name) => {
  expect([toDevType(id), toMaker(id), findMaker(id).name]).toEqual([type, maker, name]);
});

test('returns the known makers, and their models without the hidden ones', () => {
  expect(getMakers('1')).toEqual([]);
  expect(getMakers('3')).toHaveLength(23);
  expect(getMakers('3').at(-1)?.maker).toBe('64');
  const models = getRemocons('2', '16').map(({ header }) => header.deviceId);
  expect(models).toEqual(['02100001']);
  expect(getRemocons('02', '16')).toEqual([]);
  expect(findRemoconData('radio')).toEqual({});
});

test("finds the preset's first button with one of the ids, and a mode's buttons in reverse order", () => {
  const preset = presetOf('183', '74');
  expect(findButton(preset, ['74', '73', '183', '78']).id).toBe('183');
  expect(findButton(findRemocon('none'), '0')).toEqual({ code: null });
  expect(findButton({ signal: { button: { id: '0', code: 'a' } } }, '0').code).toBe('a');
  const air = presetOf('113', '150', '180', 'x');
  expect(filterAirTypeButtons(air, 'ventilation').map(({ id }) => id)).toEqual(['180', '113']);
  expect(filterAirTypeButtons(air, 'other')).toEqual([]);
});

test('returns the buttons of a pad, with empty ones for those that the model lacks', () => {
  expect(getRemocon('')).toBeUndefined();
  expect(getRemocon('01000001')).toBeUndefined();
  expect(getRemocon('00FF0001')).toMatchObject({ power: { code: null }, inputSwitch: {} });
  expect(getRemocon('03130001')).toMatchObject({ on: { id: '183' }, off: { id: '183' } });
});

test.each([
  ['a,,b,', 'one\r\ntwo', ['a one', 'b two']],
  ['a,,b', 'one,two,three', ['a one', 'b two']],
  ['a,b', undefined, ['a undefined', 'b undefined']],
  [undefined, 'one', []],
])('lists the controllers of "%s"', (mac, names, expected) => {
  const attributes = { 'custom:mac': mac, 'custom:devicename': names };
  const devices = toControlDeviceIds({ attributes });
  expect(devices.map(({ name, macAddress }) => `${macAddress} ${name}`)).toEqual(expected);
});
