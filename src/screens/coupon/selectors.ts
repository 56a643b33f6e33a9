import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toAllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { EXCHANGE_TYPE } from '@/store/domain/appService/coupon/couponSlice';
import type { OpenedCoupon } from '@/store/domain/appService/coupon/exchangeRecords';
import { convertCommaFormatedString, multiplyBill } from '@/store/domain/service/point/points';
import { dateTime, t } from '@/translations';

const { coupon, exchange, records } = domain.selectors.appService.coupon;
const { point } = domain.selectors.appService.pointInfo.point;
const { EXCH_EXTERNAL, EXCH_POINT } = EXCHANGE_TYPE;

/** The points of the selected home, or null if they are unknown. */
export const getBalance = orExample(
  (state: AppState): number | null => {
    const balance = point(state);
    return 'balance_list' in balance ? Number(balance.balance_point_total ?? 0) : null;
  },
  ({ mockPointHeader }) => mockPointHeader.balance_point_total,
);

/** Amounts from 1,000 to 5,000 yen. One yen costs one point. */
const SELECT_BILL = { MIN: 1, MAX: 5, UNIT: 1000 };

export interface BillOption {
  bill: number;
  label: string;
  /** Whether the balance is too low for the amount. */
  isDisabled: boolean;
}

/** The balance that decides which amounts can be chosen. */
const getBillPoint = orExample(
  getBalance,
  ({ mockBillPoint }) => mockBillPoint.balance_point_total,
);

export const billList = createSelector(getBillPoint, (balance): BillOption[] =>
  Array.from({ length: SELECT_BILL.MAX - SELECT_BILL.MIN + 1 }, (_, index) => {
    const bill = multiplyBill(SELECT_BILL.MIN + index, SELECT_BILL.UNIT);
    return { bill, label: convertCommaFormatedString(bill), isDisabled: (balance ?? 0) < bill };
  }),
);

/** Whether an amount is in `billList`, and the balance still covers it. */
export const isPayable = (state: AppState, wanted: number) =>
  billList(state).some(({ bill, isDisabled }) => bill === wanted && !isDisabled);

export const getCoupon = orExample(
  (state: AppState, id: string = '') => coupon.byId(state)[id],
  ({ mockAllianceDetail }) => mockAllianceDetail,
);

/** The coupon that its member has opened to show it to a shop. */
export const getOpenedCoupon = orExample(
  (state: AppState): OpenedCoupon | undefined => records.openedCoupon(state),
  ({ mockOpenedCoupon }) => mockOpenedCoupon,
);

/** Every offer, in the order of the server. */
export const getAllianceList = orExample(
  createSelector(
    [coupon.ids, coupon.byId, core.selectors.site.getSelectedSiteId],
    (ids, byId, siteId) =>
      ids.flatMap((id) => (byId[id] ? toAllianceInfo(byId[id], siteId ?? undefined) : [])),
  ),
  ({ mockAllianceList }) => mockAllianceList,
);

/** The offers that exchange points for a partner's own points. */
export const getPartnerPointOffers = orExample(
  createSelector(getAllianceList, (list) =>
    list.filter(
      ({ exchangeType }) => exchangeType === EXCH_POINT || exchangeType === EXCH_EXTERNAL,
    ),
  ),
  ({ mockPartnerList }) => mockPartnerList,
);

export type ExchangeHistoryRow = Record<
  'exchangedPointLabel' | 'exchangeType' | 'companyName' | 'storesUsed' | 'exchangeDate',
  string
>;

export const getExchangeHistoryList = orExample(
  createSelector([exchange.history, coupon.byId], (history, offers) =>
    history.map(
      // The server may leave out values or send null, and may name the company only in the offer.
      ({ point: points, exchangeType, giftId = '', companyName, shopName, ticketedAt }) =>
        ({
          exchangedPointLabel: convertCommaFormatedString(points ?? 0) + t('Point'),
          exchangeType: exchangeType === EXCH_POINT ? t('point') : t('coupon'),
          companyName: companyName ?? offers[giftId]?.companyName ?? '',
          storesUsed: shopName ?? '',
          exchangeDate: ticketedAt ? dateTime.unix(ticketedAt).format('YYYY/MM/DD HH:mm') : '',
        }) satisfies ExchangeHistoryRow,
    ),
  ),
  ({ mockPointExchangeHistory }) => mockPointExchangeHistory.pointExchangeHistoryList,
);
