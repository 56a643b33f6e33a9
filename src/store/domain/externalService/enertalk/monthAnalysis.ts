import type { EnertalkCategories, UsageItem } from '@/api/enertalk';
import type { SiteRecord } from '@/api/site';
import { dateTime } from '@/translations';

import { toMonthUsages, type UsageMap } from '../energy/periods';

/** The times of the highest usage in a month. */
export interface MonthPeaks {
  /** Milliseconds. */
  peakDay?: number;
  /** "0" for Sunday to "6". */
  peakWeekday?: string;
  peakTime: { start: string | null; end: number | null };
}

interface AnalysisOptions {
  dayUsages?: UsageMap;
  hourUsages?: UsageMap;
  selectedDay: number;
  loading?: boolean;
}

export const toMonthAnalysis = ({
  dayUsages,
  hourUsages,
  selectedDay,
  loading,
}: AnalysisOptions) => {
  const toPeaks = (time: number): MonthPeaks => {
    const days = toMonthUsages(dayUsages, time, 'day');
    const hours = toMonthUsages(hourUsages, time, 'hour');
    const hour = findPeak(hours, ({ timestamp }) => dateTime(timestamp).hour());
    return {
      peakDay: findPeak(days, ({ timestamp }) => timestamp),
      peakWeekday: findPeak(days, ({ timestamp }) => dateTime(timestamp).day())?.toString(),
      peakTime: {
        start: hour?.toString() ?? null,
        end: hour === undefined ? null : (hour + 1) % 24,
      },
    };
  };
  return {
    thisMonth: toPeaks(selectedDay),
    lastMonth: toPeaks(dateTime(selectedDay).subtract(1, 'month').valueOf()),
    loading,
  };
};

/** Returns the group with the highest usage; of equal ones the first. */
const findPeak = (items: UsageItem[], toGroup: (item: UsageItem) => number) => {
  const sums = new Map<number, number>();
  for (const item of items) {
    if (!(item.usage > 0)) continue;
    const group = toGroup(item);
    sums.set(group, (sums.get(group) ?? 0) + item.usage);
  }
  const groups = [...sums].sort(([one, used], [other, more]) => more - used || one - other);
  return groups[0]?.[0];
};

/** Whether enough is known of the household to find similar ones. */
export const hasComparisonParams = (
  site: Partial<SiteRecord>,
  categories: EnertalkCategories,
): boolean => !!(site.attribute?.address?.pref && site.attribute.householdSize && categories.area);
