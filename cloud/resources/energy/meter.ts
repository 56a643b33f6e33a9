import type { Clock } from '../../clock';
import { toMonthStart } from '../../time';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const ZONE = 9 * HOUR;
/** Yen for each kilowatt-hour on a bill. */
const PRICE = 31;

/** A home's record at the meter's service. */
export interface MeteredHome {
  /** Milliseconds. */
  createdAt: number;
  zipcode: string;
  province: string;
  categories: { purpose?: string; adultsNumber: number; kidsNumber: number; area: number };
  /** The usage of an ordinary day, in milliwatt-hours. */
  usagePerDay: number;
  /** The circuits with their shares of the usage. */
  tags: Record<string, { name: string; share: number }>;
}

export type Period = 'hour' | 'day' | 'month';

/**
 * Each hour's share of a day's usage. Water is heated at night, and people are up in the morning
 * and in the evening. Both halves of the day use the same.
 */
const HOURS = [
  62, 78, 80, 74, 50, 24, 30, 40, 28, 14, 10, 10, 22, 18, 16, 18, 26, 48, 74, 82, 72, 56, 40, 28,
].map((part) => part / 1000);

/** Factors for the days of a month. The first nine add up to nine. */
const DAYS = [
  1.1, 0.92, 1.05, 0.95, 1, 1.14, 0.86, 0.9, 1.08, 1, 0.94, 1.12, 1.06, 0.91, 0.97, 1, 0.93, 1.07,
  1.13, 1.04, 0.9, 0.96, 1.02, 0.98, 1.09, 1.11, 0.94, 0.95, 1.01, 1.03, 0.97,
];

/** Factors for the months, by how long ago they were. They repeat after a year. */
const MONTHS = [1, 1.06, 0.9, 0.84, 1.02, 1.12, 0.98, 0.82, 0.8, 0.94, 1.1, 1.16];

/** Returns the beginning of the hour, day or month in Japan. */
const toStart = (moment: number, period: Period) => {
  if (period === 'month') return toMonthStart(moment / 1000) * 1000;
  const length = period === 'day' ? DAY : HOUR;
  return Math.floor((moment + ZONE) / length) * length - ZONE;
};

const toNext = (start: number, period: Period) =>
  period === 'month'
    ? toMonthStart(start / 1000, 1) * 1000
    : start + (period === 'day' ? DAY : HOUR);

const toMonthsAgo = (moment: number, now: number) => {
  const [then, today] = [moment, now].map((time) => new Date(time + ZONE));
  return (
    (today!.getUTCFullYear() - then!.getUTCFullYear()) * 12 +
    (today!.getUTCMonth() - then!.getUTCMonth())
  );
};

/** Returns an hour's usage until now, in milliwatt-hours. */
const toHourUsage = (home: MeteredHome, start: number, now: number) => {
  const date = new Date(start + ZONE);
  const season = MONTHS[toMonthsAgo(start, now) % MONTHS.length]!;
  const elapsed = Math.min(1, Math.max(0, (now - start) / HOUR));
  const part = HOURS[date.getUTCHours()]! * DAYS[date.getUTCDate() - 1]!;
  return home.usagePerDay * season * part * elapsed;
};

interface Range {
  /** Milliseconds. The range doesn't include `end`. */
  start: number;
  end: number;
  period: Period;
}

/** Returns the usage for each period of a range in which the home's record existed. */
export const toUsages = (home: MeteredHome, range: Range, now: number, share = 1) => {
  const items = [];
  const first = toStart(Math.max(range.start, home.createdAt), range.period);
  const last = Math.min(range.end, now);
  for (let start = first; start < last; start = toNext(start, range.period)) {
    if (start < range.start) continue;
    let usage = 0;
    const end = toNext(start, range.period);
    for (let hour = start; hour < end && hour < now; hour += HOUR) {
      if (hour >= home.createdAt) usage += toHourUsage(home, hour, now);
    }
    usage = Math.round(usage * share);
    items.push({ timestamp: start, usage, bill: { charge: Math.round((usage / 1e6) * PRICE) } });
  }
  return items;
};

/** Returns the home's power at a time, in milliwatts, with small variations. */
export const toPower = (home: MeteredHome, now: number, share = 1) => {
  const hour = toStart(now, 'hour');
  const mean = toHourUsage(home, hour, hour + HOUR);
  return Math.round(mean * share * (1 + 0.08 * Math.sin(now / 7000) + 0.03 * Math.sin(now / 900)));
};

export const createMetered = (clock: Clock): Record<string, MeteredHome> => {
  const month = (months: number) => toMonthStart(clock.seconds(), months) * 1000;
  const categories = { purpose: 'residential', adultsNumber: 2, kidsNumber: 1, area: 95 };
  return {
    // This home has used 90 kWh at noon on the tenth.
    meterhanako: {
      createdAt: month(-14),
      zipcode: '1050011',
      province: '東京都',
      categories,
      usagePerDay: 90e6 / 9.5,
      tags: { aircon: { name: 'エアコン', share: 0.32 }, fridge: { name: '冷蔵庫', share: 0.11 } },
    },
    // Created this month, so the last month has no data.
    meterparents: {
      createdAt: month(0),
      zipcode: '2310023',
      province: '神奈川県',
      categories: { ...categories, kidsNumber: 0, area: 120 },
      usagePerDay: 20e6 / 9.5,
      tags: {},
    },
    metervilla: {
      createdAt: month(-6),
      zipcode: '3920015',
      province: '長野県',
      categories: { ...categories, area: 70 },
      usagePerDay: 6e6,
      tags: {},
    },
  };
};
