import { createSlice } from '@reduxjs/toolkit';
import { call, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { SampleCoinPrices } from '@/api/sample';
import { createAsyncReducers, trackStatus, toOperation } from '@/store/runtime/asyncReducers';
import { latest, on } from '@/store/runtime/flows';
import { combineModules } from '@/store/runtime/modules';

import { DOMAIN_CONSTANT } from '../../constant';
import { fetchServices } from '../../service/service/actions';
import { idle, type AppServiceAsyncState } from '../asyncState';
import { createCardSlice } from '../card/cardSlice';

interface CoinState {
  fetchCoin: AppServiceAsyncState;
  coin: SampleCoinPrices;
}

const initialState: CoinState = { fetchCoin: idle, coin: {} };

const coinSlice = createSlice({
  name: 'domain.appService.sampleCoin.coin',
  initialState,
  reducers: createAsyncReducers<'fetchCoin', void, SampleCoinPrices, CoinState>({
    name: 'fetchCoin',
    state: idle,
    successReducer: (state, { payload }) => {
      state.coin = payload;
    },
  }),
});

export const sampleCoinCard = createCardSlice(
  'sampleCoin',
  DOMAIN_CONSTANT.APP_SERVICE.TYPE.SAMPLE_COIN.ID,
);

const fetchCoin = toOperation(coinSlice.actions, 'fetchCoin');

/** Fetches the prices after the home's cards, if the home has cards for coins. */
const priceFlow = latest(on(fetchServices.success), function* () {
  const cards = yield* select(sampleCoinCard.selector.cardList);
  if (!cards.length) return;
  const ids = cards.map(({ itemId = '' }) => itemId);
  try {
    yield* trackStatus(fetchCoin, () => call(apiClients.sample.fetchCoin, ids));
  } catch {
    // The status contains the error.
  }
});

interface Root {
  domain: { appService: { sampleCoin: { coin: CoinState } } };
}

/** The prices of coins. Each coin has a card on the home tab. */
export const sampleCoinModule = combineModules({
  card: sampleCoinCard,
  coin: {
    slice: coinSlice,
    saga: [priceFlow],
    selector: { coin: ({ domain }: Root) => domain.appService.sampleCoin.coin.coin },
  },
});
