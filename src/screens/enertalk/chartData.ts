import { createSelector } from '@reduxjs/toolkit';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import energyConstants from '@/store/domain/externalService/energy/constants';
import { rangeTimestamps, type UsageMap } from '@/store/domain/externalService/energy/periods';
import { toSummaryData } from '@/store/domain/externalService/energy/summary';
import type { TargetProps } from '@/store/domain/externalService/enertalk/selectors';
import { dateTime } from '@/translations';
import { palette } from '@/view/palette';

/** One bar: a day or an hour. */
export interface UsageChartEntry {
  /** When it began, in milliseconds. */
  ts: number;
  /** In milliwatt-hours and yen. Null if the meter has no data. */
  d: { usage: number | null; charge: number | null };
  options?: { fill: string };
}

const selectors = domain.selectors.externalService.enertalk;
const { MAIN } = energyConstants.TARGET;

type GetUsages = (state: AppState, props: TargetProps) => UsageMap;

/** Returns a selector for the days of a month or the hours of a day, up to the current one. */
const createChartSelector = (
  getUsages: GetUsages,
  whole: 'month' | 'day',
  part: 'day' | 'hour',
) => {
  const getStart = (state: AppState, props: TargetProps) =>
    dateTime(selectors.getSelectedDay(state, props)).startOf(whole).valueOf();
  const getEnd = (state: AppState, props: TargetProps) =>
    Math.min(
      dateTime(getStart(state, props)).add(1, whole).valueOf(),
      dateTime().startOf(part).add(1, part).valueOf(),
    );
  return createSelector([getUsages, getStart, getEnd], (usages, start, end): UsageChartEntry[] =>
    rangeTimestamps({ start, end, period: part, unix: false }).map((ts) => {
      const { usage = null, bill } = usages[ts] ?? {};
      return { ts, d: { usage, charge: bill?.charge ?? null } };
    }),
  );
};

const hasUsage = (entries: UsageChartEntry[]) => entries.some(({ d }) => d.usage !== null);

export const getMonthUsageData = createChartSelector(selectors.getDailyUsage, 'month', 'day');
export const hasMonthUsageData = createSelector(getMonthUsageData, hasUsage);
export const getDayUsageData = createChartSelector(selectors.getHourlyUsage, 'day', 'hour');
export const hasDayUsageData = createSelector(getDayUsageData, hasUsage);

const summarizeDay = createSelector(
  [
    selectors.getMainMonthSummaryData,
    selectors.getMainDailyUsage,
    selectors.getMonthSummaryData,
    selectors.getDailyUsage,
    selectors.getTargetId,
    // Not part of the result. A new day makes the selector compute the figures again.
    (_: AppState, _props: TargetProps, today: string) => today,
  ],
  (mainMonthData, mainUsages, monthData, usageMap, targetId) => {
    const period = 'day';
    const dayData = toSummaryData({
      period,
      targetId: MAIN,
      usageMap: mainUsages,
      monthData: mainMonthData,
    });
    if (targetId === MAIN) return dayData;
    return toSummaryData({ period, targetId, usageMap, monthData, dayData });
  },
);

/** Returns today's and yesterday's figures. An appliance's forecast is its share of the home's. */
export const getDaySummaryData = (state: AppState, props: TargetProps) =>
  summarizeDay(state, props, new Date().toDateString());

const WEEKEND: Record<number, string> = { 0: palette.redA400, 6: palette.lightBlue500 };

/** Saturdays and Sundays have colours of their own. */
export const toChartData = (entries: UsageChartEntry[]): UsageChartEntry[] =>
  entries.map((entry) => {
    const fill = WEEKEND[dateTime(entry.ts).day()];
    return fill ? { ...entry, options: { fill } } : entry;
  });

/** The day of the month. */
export const toXAxisFormatLabel = ({ ts }: Pick<UsageChartEntry, 'ts'>) =>
  dateTime(ts).format('Do');

/** Returns the beginnings of all hours, and the end of the last one. */
export const toXAxisData = (entries: UsageChartEntry[]): Pick<UsageChartEntry, 'ts'>[] => {
  const last = entries.at(-1);
  return last ? [...entries, { ts: dateTime(last.ts).add(1, 'hour').valueOf() }] : [];
};
