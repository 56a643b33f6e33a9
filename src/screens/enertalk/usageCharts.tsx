import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';

import {
  getDayUsageData,
  getMonthUsageData,
  hasDayUsageData,
  hasMonthUsageData,
  toChartData,
  toXAxisData,
  toXAxisFormatLabel,
} from './chartData';
import { CHART_INSET, UsageChart, useBarWidth } from './UsageChart';

interface MonthProps {
  tagId?: string;
  /** Any time in the month to show. By default, this month. */
  selectedDay?: number;
}

/** The daily usage of a month. */
export const MonthUsageChart = (props: MonthProps) => {
  const days = useSelector((state: AppState) => getMonthUsageData(state, props));
  const isVisible = useSelector((state: AppState) => hasMonthUsageData(state, props));
  const data = useMemo(() => toChartData(days), [days]);
  const middle = CHART_INSET + useBarWidth() / 2;
  if (!isVisible) return null;
  return (
    <UsageChart
      data={data}
      xAxisContentInset={{ left: middle, right: middle }}
      xAxisFormatLabel={toXAxisFormatLabel}
    />
  );
};

/** The hourly usage of today. */
export const DayUsageChart = ({ tagId }: { tagId?: string }) => {
  const hours = useSelector((state: AppState) => getDayUsageData(state, { tagId }));
  const isVisible = useSelector((state: AppState) => hasDayUsageData(state, { tagId }));
  const edges = useMemo(() => toXAxisData(hours), [hours]);
  return isVisible ? <UsageChart data={hours} xAxisData={edges} /> : null;
};
