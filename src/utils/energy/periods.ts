import type { UsageItem } from '@/api/enertalk';
import { dateTime } from '@/translations';

import { rangeTimestamps } from '../general';

export type Period = 'hour' | 'day' | 'month';
type Moment = Parameters<typeof dateTime>[0];

/** Milliseconds. The start belongs to the range, the end doesn't. */
export interface PeriodRange {
  start: number;
  end: number;
}

/** What one target has used, by the moment at which each hour, day or month began. */
export interface UsageMap {
  id?: string;
  [timestamp: number]: UsageItem;
}

/** The hour, day or month that runs, and the one before. */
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

/** The records of the month in which a moment lies, in their order. */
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
