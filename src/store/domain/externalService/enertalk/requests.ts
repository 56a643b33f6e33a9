import { dateTime } from '@/translations';

import type { Period } from '../energy/periods';
import type { UsageRequest, UsageTarget } from './actions';

type Moment = ReturnType<typeof dateTime>;

const toRequest = (
  { siteId, tagId }: UsageTarget,
  period: Period,
  start: Moment,
  end: Moment,
): UsageRequest => ({
  siteId,
  ...(tagId && { tagId }),
  params: { start: start.valueOf(), end: end.valueOf(), period },
});

/**
 * Returns the home before the machine: a machine's forecast is a share of the home's, so the home's
 * records are fetched too.
 */
const withHome = ({ siteId, tagId }: UsageTarget): UsageTarget[] =>
  tagId ? [{ siteId }, { siteId, tagId }] : [{ siteId }];

const toMonthlyReqParams = (target: UsageTarget): UsageRequest[] => {
  const month = dateTime().startOf('month');
  return withHome(target).map((one) =>
    toRequest(one, 'month', month.subtract(1, 'month'), month.add(1, 'month')),
  );
};

/** This month by day, and the totals of this month and the last. */
export const thisMonth = {
  toMonthlyReqParams,
  toDailyReqParams: (target: UsageTarget): UsageRequest[] => {
    const month = dateTime().startOf('month');
    return [toRequest(target, 'day', month, month.add(1, 'month'))];
  },
};

/** Today by hour, and the totals of today, yesterday, this month and the last. */
export const today = {
  toMonthlyReqParams,
  toDailyReqParams: (target: UsageTarget): UsageRequest[] => {
    const day = dateTime().startOf('day');
    return withHome(target).map((one) =>
      toRequest(one, 'day', day.subtract(1, 'day'), day.add(1, 'day')),
    );
  },
  toHourlyReqParams: (target: UsageTarget): UsageRequest[] => {
    const day = dateTime().startOf('day');
    return [toRequest(target, 'hour', day, day.add(1, 'day'))];
  },
};

/** A month and the one before, by day and by hour. */
export const toComparisonReqParams = ({
  siteId,
  selectedDay,
}: {
  siteId: string;
  selectedDay: number;
}) => {
  const month = dateTime(selectedDay).startOf('month');
  const toBoth = (period: Period) =>
    [month, month.subtract(1, 'month')].map((start) =>
      toRequest({ siteId }, period, start, start.add(1, 'month')),
    );
  return { daily: toBoth('day'), hourly: toBoth('hour') };
};

/** This month and the last: of the home, and of every machine that has a card. */
export const toCardReqParams = (siteId: string, tagIds: string[]): UsageRequest[] => [
  ...toMonthlyReqParams({ siteId }),
  ...tagIds.flatMap((tagId) => toMonthlyReqParams({ siteId, tagId }).slice(1)),
];
