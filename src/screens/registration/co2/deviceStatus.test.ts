import type { SensorDatum } from '@/api/data';
import { palette } from '@/view/palette';

import { getDeviceStatus, toBatteryLabel } from './deviceStatus';

const at = (time: string) => new Date(`2026-12-${time}:20+09:00`).getTime();
const stamp = (time: string) => new Date(`2026-12-${time}:00+09:00`).getTime() / 1000;

/** The state of a sensor after a single value. */
const toState = (measured: string, battery?: number) => {
  const minute = stamp(measured);
  const end = Math.ceil(minute / 1800) * 1800;
  const dd = Array<number>(30).fill(-1);
  dd[29 - (end - minute) / 60] = 612;
  const datum: SensorDatum = { ts: end, dd, leak: 0 };
  const day = stamp(end >= stamp('23T00:00') ? '23T00:00' : '22T00:00');
  const co2 = {
    id: 'co2a',
    lastData: datum,
    data: { [day]: { ts: day, period: 'day', datas: [datum] } },
  };
  const status = {
    id: 'co2a',
    realtime: battery === undefined ? undefined : { ts: 1, d: battery },
  };
  return { domain: { data: { byType: { co2: { co2a: co2 }, status: { co2a: status } } } } };
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test.each([
  ['22T10:07', '22T09:55', true],
  ['22T10:07', '22T09:53', true],
  ['22T10:07', '22T09:52', false],
  ['22T10:07', '22T10:07', true],
  ['22T10:37', '22T10:23', true],
  ['22T10:37', '22T10:22', false],
  // The record of a day's last half hour belongs to the next day.
  ['22T23:50', '22T23:48', true],
  ['23T00:04', '22T23:51', true],
  ['23T00:04', '22T23:49', false],
])('at %s, a last value of %s means connected: %p', (now, measured, expected) => {
  jest.setSystemTime(at(now));
  const { rssi, lastData } = getDeviceStatus(toState(measured), { deviceId: 'co2a' });
  expect(rssi.d).toBe(expected);
  expect(lastData.ts).toBe(stamp(measured));
});

test('shows a sensor as disconnected after 15 minutes without a value', () => {
  const state = toState('22T10:05');
  const isConnectedAt = (now: string) => {
    jest.setSystemTime(at(now));
    return getDeviceStatus(state, { deviceId: 'co2a' }).rssi.d;
  };
  expect(['22T10:06', '22T10:19', '22T10:20'].map(isConnectedAt)).toEqual([true, true, false]);
});

test.each([
  [100, 'betteryLevel3', palette.base, '100'],
  [95, 'betteryLevel3', palette.base, '約95'],
  [60, 'betteryLevel2', palette.base, '約60'],
  [20, 'betteryLevel1', palette.alarm, '約20'],
  [0, 'betteryLevel1', palette.alarm, '約0'],
  [undefined, 'betteryLevel1', palette.base, '?'],
])('shows a battery of %p percent', (percent, icon, color, label) => {
  const { battery } = getDeviceStatus(toState('22T10:05', percent), { deviceId: 'co2a' });
  expect(battery).toEqual({ d: percent, icon, color });
  expect(toBatteryLabel(battery.d)).toBe(label);
});
