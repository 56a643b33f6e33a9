import { bleManager } from './bleManager';
import { toBase64 } from './bleUtils';
import { co2Installer } from './co2Installer';
import { bluetooth } from './index.web';
import { touchInstaller } from './touchInstaller';
import type { Peripheral } from './types';

const SENSOR = {
  macAddress: '00:00:00:00:00:01',
  manufacturerData: toBase64([0, 1, 0, 3, 7, 1, 1, 2, 12, 2, 13, 0, 14, 11, 0, 1, 2, 12, 0, 0]),
  rssi: -62,
  ts: 100,
};
const OTHER = {
  macAddress: 'A4C1385E2A3F',
  manufacturerData: toBase64([0, 2, 1, 0, 3, 14, 8, 0, 1, 2, 0, 1, 1, 15, 3, 12, 0, 11, 8, 0]),
  rssi: -50,
  ts: 200,
};

test.each([
  [SENSOR, { humidity: 45, temperature: 23.5, movements: 300, changes: 7, open: 1, battery: 3 }],
  [
    OTHER,
    { humidity: 60, temperature: 18.4, movements: 1000, changes: 18, open: 0, battery: 2.87 },
  ],
])(
  'decodes advertisements, whose digits are rotated by the address: %#',
  (advertisement, expected) => {
    const { ts, rssi } = advertisement;
    const toReading = (d: number) => ({ ts, d, leak: 0 });
    expect(touchInstaller.toMergedTouchData(advertisement)).toEqual({
      rssi: toReading(rssi),
      humidity: toReading(expected.humidity),
      temperature: toReading(expected.temperature),
      acceleration: { ts, d: 0, ec: expected.movements },
      magnetic: { ts, d: expected.changes, ec: expected.changes, open: expected.open },
      battery: toReading(expected.battery),
    });
  },
);

test('counts movements since the previous reading', () => {
  const before = touchInstaller.toMergedTouchData(SENSOR);
  const toMoved = (ec: number) =>
    touchInstaller.toMergedTouchData(
      { ...SENSOR, ts: 160 },
      { ...before, acceleration: { ts: 100, d: 2, ec } },
    ).acceleration;
  expect(toMoved(295)).toEqual({ ts: 160, d: 5, ec: 300 });
  expect(toMoved(300)).toEqual({ ts: 100, d: 2, ec: 300 });
});

test('reads missing digits as 0, and throws if there is no data', () => {
  const short = { ...SENSOR, manufacturerData: toBase64([0, 0, 0, 0]) };
  expect(touchInstaller.toMergedTouchData(short).battery.d).toBe(0);
  const silent = { ...SENSOR, manufacturerData: undefined };
  expect(() => touchInstaller.toMergedTouchData(silent)).toThrow();
});

test.each([
  ['To3F', -79, 'touch'],
  ['To3F', -80, undefined],
  ['To3F0', -50, undefined],
  ['Mini_ABCD', -79, 'co2'],
  ['Mini_ABCD1', -50, 'co2'],
  ['Mini_ABCD', -80, undefined],
  ['Mini_AB', -50, undefined],
  [undefined, -50, undefined],
])(
  'recognises new sensors by their name and signal: %s at %d dBm is %s',
  (localName, rssi, kind) => {
    const peripheral = { id: '1', rssi, localName };
    expect(touchInstaller.isTargetTouch(peripheral)).toBe(kind === 'touch');
    expect(co2Installer.isTargetSensor(peripheral)).toBe(kind === 'co2');
  },
);

test('recognises a registered sensor by the end of its address', () => {
  const named = (localName: string) => ({ id: '1', localName });
  const isTouch = (address: string) => touchInstaller.isTargetTouchName(named('To3F'), address);
  expect(['0a1b2c3d4e3f', '0a1b2c3d4e3e'].map(isTouch)).toEqual([true, false]);
  const isCo2 = (name: string) => co2Installer.isTargetSensorName(named(name), '00112233abcd');
  expect(['Mini_ABCD', 'Mini_ABCD1', 'Mini_ABCE'].map(isCo2)).toEqual([true, true, false]);
  const isRecord = (address?: string) =>
    co2Installer.isTargetSensorName(named('Mini_ABCD'), address);
  expect(['00:11:22:33:AB:CD', '', undefined].map(isRecord)).toEqual([true, false, false]);
});

describe('with simulated devices', () => {
  beforeEach(() => {
    jest.useFakeTimers();
    bluetooth.clear();
    bluetooth.log.length = 0;
  });
  afterEach(() => void jest.useRealTimers());

  const settle = async <Result>(operation: Promise<Result>): Promise<Result> => {
    await jest.advanceTimersByTimeAsync(500);
    return operation;
  };
  const listen = async () => {
    let heard: Peripheral | null = null;
    void bleManager.startScan({ scanListener: (_, device) => void (heard = device) });
    await jest.advanceTimersByTimeAsync(500);
    await bleManager.stopScan();
    return heard as unknown as Peripheral;
  };

  test("reads a door sensor's address, and stops finding the sensor after its registration", async () => {
    bluetooth.place('touch', 'a4c1385e2a3f');
    const heard = await listen();
    const { battery } = touchInstaller.toMergedTouchData({
      rssi: -48,
      ts: 1,
      macAddress: 'a4c1385e2a3f',
      manufacturerData: heard.manufacturerData,
    });
    expect(battery.d).toBe(2.9);

    const { id } = heard;
    await settle(bleManager.connect(id));
    const address = await settle(touchInstaller.readMacAddress(id));
    expect(touchInstaller.toMacAddress(address)).toBe('a4c1385e2a3f');
    await expect(settle(touchInstaller.readFirmware(id))).resolves.toBe('1.4.0');
    await expect(settle(touchInstaller.writeChangeName(id))).resolves.toBe(true);
    bluetooth.change('a4c1385e2a3f', { fault: { on: 'write' } });
    await expect(settle(touchInstaller.writeLedOff(id))).resolves.toBe(false);
    await settle(bleManager.disconnect(id));
    expect(touchInstaller.isTouchName(await listen())).toBe(false);
    bluetooth.press('a4c1385e2a3f');
    expect(touchInstaller.isTouchName(await listen())).toBe(true);
  });

  test('makes a CO2 sensor blink, and keeps its other settings', async () => {
    bluetooth.place('co2', 'a4c13800abcd');
    const { id } = await listen();
    await settle(bleManager.connect(id));
    const before = await settle(co2Installer.readConfig(id));
    await expect(settle(co2Installer.writeLedBlueConfig(id))).resolves.toBe(true);
    const after = bluetooth.log.at(-1)!.bytes!;
    expect(after).toEqual(before!.with(7, before![7]! | 0x20));
    expect(after[7]).toBe(0x61);
    bluetooth.change('a4c13800abcd', { fault: { on: 'read', link: 'lost' } });
    await expect(settle(co2Installer.writeLedBlueConfig(id))).resolves.toBe(false);
  });
});
