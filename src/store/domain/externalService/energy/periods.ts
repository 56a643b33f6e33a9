import type { UsageItem } from '@/api/enertalk';
import { dateTime } from '@/translations';

export type Period = 'hour' | 'day' | 'month';
type Moment = Parameters<typeof dateTime>[0];

/** Milliseconds. The start belongs to the range, the end doesn't. */
export interface PeriodRange {
  start: number;
  end: number;
}

/** The usage of one target, by the start of each hour, day or month in milliseconds. */
export interface UsageMap {
  id?: string;
  /** When the current hour, day or month was last fetched. */
  readAt?: number;
  [timestamp: number]: UsageItem;
}

/** Returns the current hour, day or month, and the one before. */
export const toSummaryDateInfo = (
  period: Period,
): Record<'current' | 'last' | 'currentAndLast', PeriodRange> => {
  const now = dateTime().startOf(period);
  const start = now.valueOf();
  const end = now.add(1, period).valueOf();
  const before = now.subtract(1, period).valueOf();
  return {
    current: { start, end },
    last: { start: before, end: start },
    currentAndLast: { start: before, end },
  };
};

interface Range {
  start: Moment;
  end: Moment;
  interval?: number;
  period?: 'hour' | 'day' | 'week' | 'month' | 'year';
  /** Returns whole seconds instead of milliseconds. */
  unix?: boolean;
}

/**
 * Returns when each hour, day or month of a range begins. The one that contains `end` is left out,
 * unless it is the first.
 */
export const rangeTimestamps = ({
  start,
  end,
  interval = 1,
  period = 'day',
  unix = true,
}: Range): number[] => {
  const first = dateTime(start).startOf(period);
  const last = dateTime(end).startOf(period);
  const slots = [first];
  for (let next = first.add(interval, period); next.isBefore(last);) {
    slots.push(next);
    next = first.add(slots.length * interval, period);
  }
  return slots.map((slot) => (unix ? slot.unix() : slot.valueOf()));
};

/** Returns the records of the month that contains `time`, in chronological order. */
export const toMonthUsages = (
  usageMap: UsageMap = {},
  time?: Moment,
  period: Period = 'day',
): UsageItem[] => {
  const month = dateTime(time).startOf('month');
  return rangeTimestamps({ start: month, end: month.add(1, 'month'), period, unix: false }).flatMap(
    (slot) => usageMap[slot] ?? [],
  );
};
