import { createSelector } from '@reduxjs/toolkit';

import type { SampleCoinPrice } from '@/api/sample';
import { orExample } from '@/examples';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { calcAdd, calcMul } from '@/store/domain/externalService/energy/summary';

const { coin: prices } = domain.selectors.appService.sampleCoin.coin;
const { walletBallance } = domain.selectors.appService.sampleWallet.wallet;

export interface CoinItem extends AppServiceItem {
  name?: string;
}

export interface CoinCardView extends Partial<SampleCoinPrice>, Partial<CoinItem> {
  /** Also true if the price is the same as yesterday. */
  isIncreased?: boolean;
  diffPrice?: number;
}

/** The values on a coin's card. Empty until the price is known. */
export const coin = createSelector(
  [
    orExample(prices, ({ mockCoinPrices }) => mockCoinPrices),
    (_: AppState, { item }: { item: CoinItem }) => item,
  ],
  (byId, item): CoinCardView => {
    const entry = byId[item.itemId ?? ''];
    if (!entry) return {};
    const { price, yesterdayPrice } = entry;
    const diffPrice = Math.abs(calcAdd(price, -yesterdayPrice));
    return { ...entry, ...item, isIncreased: price >= yesterdayPrice, diffPrice };
  },
);

/** A part of the wallet. `ballance` is its value in dollars, `value` the amount of a coin. */
interface Balance extends Partial<SampleCoinPrice> {
  value?: number;
  ballance: number;
}

/** `total` and `cash`, then the coins in the order of the wallet. */
export type WalletBalanceMap = Record<string, Balance>;

/** Leaves out coins without a known price, also from the total. */
export const selectBallanceMap = orExample(
  createSelector([walletBallance, prices], ({ cash = 0, ...amounts }, byId): WalletBalanceMap => {
    const coins = Object.entries(amounts).flatMap(([id, value = 0]): [string, Balance][] => {
      const entry = byId[id];
      return entry ? [[id, { ...entry, value, ballance: calcMul(entry.price, value) }]] : [];
    });
    const total = coins.reduce((sum, [, { ballance }]) => calcAdd(sum, ballance), cash);
    return { total: { ballance: total }, cash: { ballance: cash }, ...Object.fromEntries(coins) };
  }),
  ({ mockWallet }) => mockWallet,
);
