import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { TYPE, type GiftItem } from '@/screens/common/reward/giftTypes';
import { domain } from '@/store/domain';
import { calcRemainingPoint, parseBillForJP } from '@/store/domain/service/point/points';

/** So many points become a gift card. */
export const POINT = { INITIAL_POINT: { DEFAULT: 0 }, NEED_POINT: { PAYPAY: 100 } } as const;

const { point, exchange } = domain.selectors.service.point;

/** In the place of points that nobody has told yet. */
const UNKNOWN = '－';

/** The home's points, and how many are missing to the next gift card. */
export const getPointData = orExample(
  createSelector(point.getPoint, ({ siteId, point: have, totalPoint = 0 }) => ({
    point: have,
    totalPoint: siteId ? totalPoint : UNKNOWN,
    remainingPoint: siteId
      ? parseBillForJP(calcRemainingPoint({ need: POINT.NEED_POINT.PAYPAY, have }))
      : UNKNOWN,
  })),
  ({ pointData }) => pointData,
);

/** Newest first, each with the time when it was last opened on this phone. */
export const getPaypayGiftList = createSelector(
  [
    orExample(exchange.paypayGift.getPaypayGiftList, ({ paypayGiftList }) => paypayGiftList),
    domain.selectors.ui.getReadGiftMap,
  ],
  (gifts, read): GiftItem[] =>
    gifts
      .map((gift) => ({ type: TYPE.PAYPAY, checkedAt: read[gift.id]?.checkedAt, ...gift }))
      .sort((one, other) => (other.ticketedAt ?? 0) - (one.ticketedAt ?? 0)),
);
