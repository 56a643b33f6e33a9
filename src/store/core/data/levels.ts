import type { SensorDatum } from '@/api/data';

/** Volts at which the slope of a touch sensor's battery curve changes. */
const B = { MAX: 2.76, MIN: 2.44 };

export const toBatteryRateByFunc = (volts: number): number => {
  if (!Number.isFinite(volts)) return 0;
  if (volts > B.MAX) return 4.044468 * volts + 87.0577;
  if (volts > B.MIN) return 171.5378 * volts - 376.093;
  return 95.04614 * volts - 190.092;
};

/** Percent. */
export const toBatteryRate = (volts: number): number => Math.floor(toBatteryRateByFunc(volts));

export const toBatteryLevel = (volts: number): 1 | 2 | 3 => {
  const rate = toBatteryRate(volts);
  // New batteries can have more than 100 percent.
  if (rate >= 80) return 3;
  return rate >= 40 ? 2 : 1;
};

type BatteryDatum = Omit<Partial<SensorDatum>, 'leak'> & { leak?: 0 | 1 | null };

export const filterBatteryLeak = (datum: BatteryDatum = { d: null, leak: null }): BatteryDatum => ({
  ...datum,
  d: datum.leak === 1 ? null : datum.d,
});

/** Returns a translation key. */
export const toMagneticOpen = (open?: number | null): 'Open' | 'Close' | null => {
  if (open === undefined || open === null) return null;
  return open ? 'Open' : 'Close';
};

/** Returns the level of the first limit (in dBm) that a signal reaches, or null. */
const toLevel = (levels: readonly (readonly [limit: number, level: number])[]) => (rssi: number) =>
  rssi > 0 ? null : (levels.find(([limit]) => rssi >= limit)?.[1] ?? null);

export const toRSSILevel = toLevel([
  [-60, 4],
  [-70, 3],
  [-80, 2],
  [-100, 1],
]);

export const toWifiSignalLevel = toLevel([
  [-50, 4],
  [-60, 3],
  [-70, 2],
  [-80, 1],
  [-100, 0],
]);
