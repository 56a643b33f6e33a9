import { createSelector } from '@reduxjs/toolkit';

import { dateTime, t } from '@/translations';

import type { CoreRoot } from '../../../core/state';
import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import energyConstants from '../energy/constants';
import type { Period, UsageMap } from '../energy/periods';
import { toSummaryData, toTargetId } from '../energy/summary';
import type { ExternalRoot } from '../external/state';
import { createGroupSelectors, type ExternalItem } from '../externalCards';
import type { ComparisonData } from './actions';
import { noRecords, type EnertalkState } from './reducer';

type Root = CoreRoot & ExternalRoot & { domain: { externalService: { enertalk: EnertalkState } } };

/** The machine and the day that a screen or a card is about. */
export interface TargetProps {
  tagId?: string;
  /** Milliseconds. */
  selectedDay?: number;
  route?: { params?: object };
}

/** The monthly goal of the home or of an appliance. */
export interface UsageGoal {
  type: 'usage' | 'charge';
  /** Milliwatt-hours or yen. */
  goal: number;
}

export type GoalSetting = Record<string, UsageGoal | undefined>;

const { TYPE, TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;
const { ENERTALK } = TYPE;
const { MAIN } = energyConstants.TARGET;

const { createCardList, ...groupSelectors } = createGroupSelectors(ENERTALK);

// Shared instances, so that selectors don't recompute while there are no records.
const noUsages: UsageMap = {};
const noGoals: GoalSetting = {};
const noComparison: Partial<ComparisonData> = {};

/** The selected home's records. Empty while the stored ones belong to another home. */
const getRecords = ({ core, domain }: Root) => {
  const { enertalk } = domain.externalService;
  return enertalk.homeId === core.site.selectedSiteId ? enertalk : noRecords;
};

const getUsages = (period: Period) => (state: Root, props: TargetProps) =>
  getRecords(state).data.byPeriod[period].byTargetId[toTargetId(props)] ?? noUsages;

const getMainUsages = (period: Period) => (state: Root) => getUsages(period)(state, {});

const getTargetId = (_: Root, props: TargetProps) => toTargetId(props);
const getSelectedDay = (_: unknown, { selectedDay }: TargetProps) => selectedDay ?? Date.now();

const getMonthlyUsage = getUsages('month');
const getMainMonthlyUsage = getMainUsages('month');

const summarizeMonth = createSelector(
  [getMainMonthlyUsage, (_: Root, month: number) => month],
  (usageMap) => toSummaryData({ period: 'month', targetId: MAIN, usageMap }),
);
/** The month is an argument, so that the summary is computed again in the next month. */
const getMainMonthSummaryData = (state: Root) => summarizeMonth(state, new Date().getMonth());

const getTagMonthSummaryData = createSelector(
  [getTargetId, getMonthlyUsage, getMainMonthSummaryData],
  (targetId, usageMap, monthData) =>
    toSummaryData({ period: 'month', targetId, usageMap, monthData }),
);

/** The server sends the name of the appliance, or the whole title as `name`. */
const toTagTitle = ({ tagName, name }: ExternalItem) =>
  name && !tagName ? String(name) : t('Tag electricity bill', { tagName: String(tagName ?? '') });

export const enertalkSelectors = {
  ...groupSelectors,
  /** The id of the home at the meter's service. */
  getMeterId: groupSelectors.getIdAtService,
  getCardList: createCardList((item) => ({
    type: ENERTALK,
    id: toCardId(TYPE_PREFIX + ENERTALK, item.id),
    name: item.tagId ? toTagTitle(item) : t("This month's electricity bill"),
    siteId: item.siteId,
    tagId: item.tagId,
    cardStatus: item.cardStatus,
  })),
  getGoalSetting: (state: Root) =>
    (groupSelectors.getExternalOption(state).goalSetting as GoalSetting | undefined) ?? noGoals,
  getEnertalkSite: (state: Root) => getRecords(state).site,
  getLocation: (state: Root) => getRecords(state).location,
  getCategories: (state: Root) => getRecords(state).categories,
  getComparisonData: (state: Root, props: TargetProps) => {
    const month = dateTime(getSelectedDay(state, props)).format('YYYYMM');
    return getRecords(state).analysis.comparison[month] ?? noComparison;
  },
  getTargetId,
  getSelectedDay,
  getMainHourlyUsage: getMainUsages('hour'),
  getMainDailyUsage: getMainUsages('day'),
  getMainMonthlyUsage,
  getHourlyUsage: getUsages('hour'),
  getDailyUsage: getUsages('day'),
  getMonthlyUsage,
  getMainMonthSummaryData,
  getMonthSummaryData: (state: Root, props: TargetProps) =>
    toTargetId(props) === MAIN
      ? getMainMonthSummaryData(state)
      : getTagMonthSummaryData(state, props),
};
