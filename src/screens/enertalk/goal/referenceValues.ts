import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import energyConstants from '@/store/domain/externalService/energy/constants';
import { rangeTimestamps, type UsageMap } from '@/store/domain/externalService/energy/periods';
import {
  sumData,
  toAverage,
  toCharge,
  toMean,
  toUsageOfmWh,
  visibleBillUsage,
  type UsageFigure,
  type UsageSummary,
} from '@/store/domain/externalService/energy/summary';
import { parseBillForJP, parseTypeValue } from '@/store/domain/externalService/energy/texts';
import type {
  ComparisonData,
  UsageRequest,
  UsageTarget,
} from '@/store/domain/externalService/enertalk/actions';
import { hasComparisonParams } from '@/store/domain/externalService/enertalk/monthAnalysis';
import type { TextKey } from '@/translations';

import { toGoalRefDateInfo } from '../goals';

const selectors = domain.selectors.externalService.enertalk;
const { TARGET, VALUE_TYPE } = energyConstants;

/** Returns the requests for the last three months, and for this month a year ago. */
export const toRefMonthReqParams = (target: UsageTarget): UsageRequest[] => {
  const { avg3months, lastYear } = toGoalRefDateInfo('month');
  return [avg3months, lastYear].map((range) => ({
    ...target,
    params: { ...range, period: 'month' },
  }));
};

interface ReferenceOptions {
  period: 'month';
  targetId: string;
  usageMap: UsageMap;
}

type Figure = { [Key in keyof UsageFigure]: UsageFigure[Key] | null };

/** One missing month makes the average unknown, not smaller. */
export const toAvg3MonthsUsage = ({ period, targetId, usageMap }: ReferenceOptions): Figure => {
  const range = toGoalRefDateInfo(period).avg3months;
  const months = rangeTimestamps({ ...range, unix: false }).map((slot) => usageMap[slot]);
  const { usage } = sumData(
    months.map((month) => ({ usage: month?.usage })),
    'usage',
  );
  const bill = sumData(
    months.map((month) => ({ charge: month?.bill?.charge })),
    'charge',
  );
  const charge = toCharge({ data: { usage, bill }, targetId, period });
  return { usage: toAverage(usage, months.length), charge: toAverage(charge, months.length) };
};

export const toLastYearMonthUsage = ({ period, targetId, usageMap }: ReferenceOptions): Figure => {
  const data = usageMap[toGoalRefDateInfo(period).lastYear.start];
  return { usage: data?.usage, charge: toCharge({ data, targetId, period }) };
};

export interface GoalReferenceLabel {
  id: string;
  title: TextKey;
  item: { charge: string; usage: string };
}

export const UNKNOWN = '-';

const toLabel = (id: string, title: TextKey, figure: Figure = { charge: null }) => {
  const { charge, usage: value } = figure;
  const type = VALUE_TYPE.USAGE;
  return {
    id,
    title,
    item: {
      charge: (charge && parseBillForJP(charge, { showUnit: true })) || UNKNOWN,
      usage: value ? parseTypeValue({ type, value, isAmount: true, showUnit: true }) : UNKNOWN,
    },
  };
};

interface LabelOptions {
  mainMonthSummary: UsageSummary;
  monthSummary: UsageSummary;
  goalReferenceData: { avg3months: Figure; lastYear: Figure };
}

export const toReferenceLabels = ({
  mainMonthSummary,
  monthSummary,
  goalReferenceData: { avg3months, lastYear },
}: LabelOptions): GoalReferenceLabel[] => [
  toLabel(
    'forecast',
    "This month's forecast",
    visibleBillUsage(mainMonthSummary) ? monthSummary.forecast : undefined,
  ),
  toLabel('last', "Last month's results", monthSummary.last),
  toLabel('avg3months', 'Average over the last 3 months', avg3months),
  toLabel('lastYear', 'Last year same month results', lastYear),
];

export const toComparisonLabel = ({ mean }: Partial<ComparisonData>): GoalReferenceLabel => {
  const { usageOfkWh, charge } = toMean({ usageOfkWh: mean });
  return toLabel('comparison', 'Average of people of the same attribute', {
    charge,
    usage: toUsageOfmWh(usageOfkWh),
  });
};

/** The figures that help to choose a goal. Only whole homes have similar households. */
export const getGoalReferenceLabels = createSelector(
  [
    selectors.getTargetId,
    selectors.getMonthlyUsage,
    selectors.getMainMonthSummaryData,
    selectors.getMonthSummaryData,
    selectors.getComparisonData,
    core.selectors.site.getSelectedSite,
    selectors.getCategories,
  ],
  (targetId, usageMap, mainMonthSummary, monthSummary, comparison, site, categories) => {
    const options = { period: 'month', targetId, usageMap } as const;
    const labels = toReferenceLabels({
      mainMonthSummary,
      monthSummary,
      goalReferenceData: {
        avg3months: toAvg3MonthsUsage(options),
        lastYear: toLastYearMonthUsage(options),
      },
    });
    const hasOthers = targetId === TARGET.MAIN && hasComparisonParams(site, categories);
    return hasOthers ? [...labels, toComparisonLabel(comparison)] : labels;
  },
);
