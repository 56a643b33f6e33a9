import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CouponRecord } from '@/api/appService';
import { createAsyncReducers } from '@/store/runtime/asyncReducers';

import { saveSelectedSiteId } from '../../../core/site/actions';
import { idle, type AppServiceAsyncState } from '../asyncState';
import type { AllianceInfo } from './allianceInfo';

/** What an offer gives for points. */
export const EXCHANGE_TYPE = {
  /** A coupon that a shop takes. */
  EXCH_COUPON: 'coupon',
  /** Points of the partner. */
  EXCH_POINT: 'point',
  /** Whatever the partner's own page offers. */
  EXCH_EXTERNAL: 'external',
  NO_EXCH: 'none',
} as const;

interface CouponState {
  fetchCoupons: AppServiceAsyncState;
  fetchCoupon: AppServiceAsyncState;
  ids: string[];
  byId: Record<string, CouponRecord>;
  /** The home that the offers are for. */
  siteId: string | null;
}

const initialState: CouponState = {
  fetchCoupons: idle,
  fetchCoupon: idle,
  ids: [],
  byId: {},
  siteId: null,
};

type OnGift = PayloadAction<{ giftInfo: AllianceInfo }>;

export const couponSlice = createSlice({
  name: 'domain.appService.coupon',
  initialState,
  reducers: {
    ...createAsyncReducers<'fetchCoupons', void, CouponRecord[], CouponState>({
      name: 'fetchCoupons',
      state: idle,
      successReducer: (state, { payload }) => {
        state.ids = payload.map(({ id }) => id);
        state.byId = Object.fromEntries(payload.map((coupon) => [coupon.id, coupon]));
      },
    }),
    ...createAsyncReducers<'fetchCoupon', { couponId: string }, CouponRecord, CouponState>({
      name: 'fetchCoupon',
      state: idle,
      successReducer: (state, { payload }) => {
        state.byId[payload.id] = payload;
      },
    }),
    /** Fetches the list of offers, and shows a dialog if that fails. */
    checkAllianceList: () => {},
    clickAllianceCard: (_state, _action: OnGift) => {},
    clickBanner: (_state, _action: OnGift) => {},
  },
  extraReducers: (builder) =>
    builder.addCase(saveSelectedSiteId, (state, { payload }) => {
      if (state.siteId !== payload) Object.assign(state, { siteId: payload, ids: [], byId: {} });
    }),
});

interface Root {
  domain: { appService: { coupon: { coupon: CouponState } } };
}

export const couponSelectors = {
  ids: (state: Root) => state.domain.appService.coupon.coupon.ids,
  byId: (state: Root) => state.domain.appService.coupon.coupon.byId,
};
