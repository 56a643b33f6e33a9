import { createSelector } from '@reduxjs/toolkit';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import energyConstants from '@/store/domain/externalService/energy/constants';
import { toMonthUsages } from '@/store/domain/externalService/energy/periods';
import { sumData, toMean } from '@/store/domain/externalService/energy/summary';
import {
  getTypeUnit,
  parseBillForJP,
  parseTypeValue,
} from '@/store/domain/externalService/energy/texts';
import {
  toMonthAnalysis,
  type MonthPeaks,
} from '@/store/domain/externalService/enertalk/monthAnalysis';
import { dateTime, t } from '@/translations';

const selectors = domain.selectors.externalService.enertalk;

export interface MonthProps {
  /** The first instant of the shown month. */
  selectedDay: number;
  /** Whether the shown month is loading. Other months may be loading too. */
  isLoading: boolean;
}

const getSelectedDay = (_: AppState, { selectedDay }: MonthProps) => selectedDay;
const getIsLoading = (_: AppState, { isLoading }: MonthProps) => isLoading;

/** When the home used most, in a month and in the one before. */
export const getMonthAnalysisData = createSelector(
  [selectors.getMainDailyUsage, selectors.getMainHourlyUsage, getSelectedDay, getIsLoading],
  (dayUsages, hourUsages, selectedDay, loading) =>
    toMonthAnalysis({ dayUsages, hourUsages, selectedDay, loading }),
);

/** What the home used in a month, beside the mean of similar households. */
export const getMonthUsageSummary = createSelector(
  [
    selectors.getMainDailyUsage,
    (state: AppState, props: MonthProps) => selectors.getComparisonData(state, props).mean,
    getSelectedDay,
    getIsLoading,
  ],
  (dayUsages, mean, selectedDay, loading) => {
    const records = toMonthUsages(dayUsages, selectedDay, 'day');
    const days = records.filter(({ usage }) => usage > 0);
    const charges = days.map(({ bill }) => ({ charge: bill?.charge }));
    return {
      // Without data of the meter, the sums are unknown, and not 0.
      month: records.length
        ? { ...sumData(days, 'usage'), ...sumData(charges, 'charge') }
        : { usage: undefined, charge: undefined },
      mean: mean ? toMean({ usageOfkWh: mean }) : ({ hasError: true } as const),
      loading,
    };
  },
);

export type MonthUsageSummary = ReturnType<typeof getMonthUsageSummary>;

interface LabelOptions<Value> {
  value?: Value | null;
  loading?: boolean;
  labelFunc: (value: Value) => string | null;
  defaultLabel: string;
}

const UNKNOWN = '-';

/** Returns "-" while the value loads, and `defaultLabel` if it is missing. 0 isn't missing. */
export const toComparisonLabel = <Value>({
  value,
  loading,
  labelFunc,
  defaultLabel,
}: LabelOptions<Value>): string => {
  if (loading) return UNKNOWN;
  return (value == null ? null : labelFunc(value)) ?? defaultLabel;
};

const toDay = (day: number) => dateTime(day).format('M月D日');
const toWeekday = (weekday: string) => dateTime().day(Number(weekday)).format('dddd');
const toHours = ({ start, end }: MonthPeaks['peakTime']) => {
  if (start === null || end === null) return null;
  return [start, end].map((hour) => `${String(hour).padStart(2, '0')}:00`).join('-');
};

export interface PeakLabel {
  id: keyof MonthPeaks;
  title: string;
  label: string;
  subLabel: string;
  noData: boolean;
}

export const toPeakLabels = ({
  thisMonth,
  lastMonth,
  loading,
}: ReturnType<typeof toMonthAnalysis>): PeakLabel[] => {
  const toLabel = <Id extends keyof MonthPeaks>(
    id: Id,
    title: string,
    labelFunc: (value: NonNullable<MonthPeaks[Id]>) => string | null,
  ): PeakLabel => {
    const format = (value: MonthPeaks[Id]) => (value == null ? null : labelFunc(value));
    const [value, before] = [format(thisMonth[id]), format(lastMonth[id])];
    return {
      id,
      title,
      label: toComparisonLabel({
        value,
        loading,
        labelFunc: (text) => text,
        defaultLabel: t('No summary data'),
      }),
      subLabel: `${t('Previous month')}: ${before ?? UNKNOWN}`,
      noData: value === null,
    };
  };
  return [
    toLabel('peakDay', t('The day when I used the most electricity'), toDay),
    toLabel('peakWeekday', t('Day of the week with the most electricity'), toWeekday),
    toLabel('peakTime', t('Time zone using electricity the most'), toHours),
  ];
};

export const toMonthSummaryLabel = ({ month, mean, loading }: MonthUsageSummary) => {
  const type = energyConstants.VALUE_TYPE.USAGE;
  const options = { loading, defaultLabel: t('there is no data') };
  const toBill = (charge: number) => parseBillForJP(charge);
  return {
    meanChargeLabel: toComparisonLabel({
      ...options,
      value: 'charge' in mean ? mean.charge : null,
      labelFunc: toBill,
    }),
    monthChargeLabel: toComparisonLabel({ ...options, value: month.charge, labelFunc: toBill }),
    monthUsageLabel: toComparisonLabel({
      ...options,
      value: month.usage,
      labelFunc: (value) => parseTypeValue({ type, value, isFloat: true, isAmount: true }),
    }),
    monthUsageUnit: getTypeUnit({ type, value: month.usage, isAmount: true }),
  };
};

export const toMonthSummaryTitle = (selectedDay: number) => {
  const day = dateTime(selectedDay);
  const value = day.isSame(dateTime(), 'month')
    ? t('This month')
    : t('Value month', { month: day.month() + 1 });
  return {
    averageTitle: `<${t('Average of similar households')}>`,
    achievementTitle: `<${t('Achievement of this', { value })}>`,
  };
};
