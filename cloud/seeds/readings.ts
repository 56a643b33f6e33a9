import type { DataByType, SensorDatum } from '../../src/api/data';
import type { DeviceRecord } from '../../src/api/device';
import type { Clock } from '../clock';

const HALF_HOUR = 1800;
const SLOTS = 48;
const DAY = SLOTS * HALF_HOUR;

/** A number between 0 and 1 that is always the same for the same place in time. */
const noise = (seed: number) => {
  const value = Math.sin(seed * 12.9898) * 43758.5453;
  return value - Math.floor(value);
};

const wave = (slot: number, warmest: number) => Math.cos(((slot - warmest) / SLOTS) * 2 * Math.PI);
const round = (value: number, digits = 1) => Number(value.toFixed(digits));

/** Doors are used when people leave and come home. */
const BUSY = [13, 14, 15, 17, 24, 25, 33, 35, 36, 37, 38];

type Reading = (slot: number, start: number) => Partial<SensorDatum>;

const toReadings = (device: DeviceRecord): Record<string, Reading> => {
  const salt = [...device.id].reduce((sum, character) => sum + character.charCodeAt(0), 0);
  const at = (slot: number, start: number, shift = 0) => noise(salt + slot + start / DAY + shift);
  return {
    temperature: (slot, start) => ({ d: round(18.5 + 3.5 * wave(slot, 30) + at(slot, start)) }),
    humidity: (slot, start) => ({
      d: Math.round(48 - 9 * wave(slot, 28) + 3 * at(slot, start, 1)),
    }),
    battery: () => ({ d: 2.9 }),
    rssi: (slot, start) => ({ d: -Math.round(58 + 8 * at(slot, start, 2)) }),
    magnetic: (slot, start) => {
      const ec = BUSY.includes(slot) && at(slot, start, 3) > 0.35 ? 2 : 0;
      return { d: ec, ec, open: 0 };
    },
    acceleration: (slot, start) => {
      const ec = slot > 12 && slot < 45 ? Math.round(3 * at(slot, start, 4)) : 0;
      return { d: ec, ec };
    },
    co2: (slot, start) => ({
      dd: Array.from({ length: 30 }, (_, minute) =>
        Math.round(620 + (slot > 13 ? 260 : 90) * at(slot, start, minute / 40)),
      ),
    }),
    sniffer: (slot, start) => ({
      d: slot > 16 && slot < 42 ? Math.round(22 * at(slot, start, 5)) : 0,
    }),
  };
};

/**
 * The day that holds a moment, one record each half hour. What is still to come is there as a gap,
 * and so is what came before the device.
 */
export const toDayData = (
  device: DeviceRecord,
  types: readonly string[],
  moment: number,
  clock: Clock,
): DataByType => {
  const zone = 9 * 3600;
  const seconds = Number.isFinite(moment) ? moment : clock.seconds();
  const start = Math.floor((seconds + zone) / DAY) * DAY - zone;
  const readings = toReadings(device);
  const toDatum =
    (type: string) =>
    (_: unknown, slot: number): SensorDatum => {
      // Half hours of carbon dioxide are stamped at their end.
      const ts = start + (type === 'co2' ? slot + 1 : slot) * HALF_HOUR;
      const isKnown =
        start + (slot + 1) * HALF_HOUR <= clock.seconds() && ts >= (device.createdAt ?? 0);
      if (type === 'co2') {
        return { ts, dd: isKnown ? readings.co2!(slot, start).dd : Array(30).fill(-1) };
      }
      return isKnown ? { ts, leak: 0, ...readings[type]!(slot, start) } : { ts, d: null, leak: 1 };
    };
  return Object.fromEntries(
    types
      .filter((type) => readings[type])
      .map((type) => {
        const datas = Array.from({ length: SLOTS }, toDatum(type));
        return [
          type,
          { count: 1, items: [{ count: SLOTS, period: 'day', ts: start, type, datas }] },
        ];
      }),
  );
};
