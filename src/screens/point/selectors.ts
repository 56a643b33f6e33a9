import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { TYPE, type GiftItem } from '@/screens/common/reward/giftTypes';
import { domain } from '@/store/domain';
import { calcRemainingPoint, parseBillForJP } from '@/store/domain/service/point/points';

/** The number of points for a gift card. */
export const POINT = { INITIAL_POINT: { DEFAULT: 0 }, NEED_POINT: { PAYPAY: 100 } } as const;

const { point, exchange } = domain.selectors.service.point;

/** Shown while the points are unknown. */
const UNKNOWN = '－';

/** The home's points, and those missing for the next gift card. */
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

/** The gift cards, newest first. `checkedAt`: when a card was last opened on this phone. */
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
