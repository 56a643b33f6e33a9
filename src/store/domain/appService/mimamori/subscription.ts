import { createReducer } from '@reduxjs/toolkit';

interface SubscriptionState {
  /** Empty for whoever hasn't subscribed. */
  mimamori: object;
}

const initialState: SubscriptionState = { mimamori: {} };

/** The member's subscription to the watching service. The app can't change it yet. */
export const subscriptionReducer = createReducer(initialState, () => {});

export const mimamoriSelectors = {
  mimamori: (state: { domain: { appService: { mimamori: { mimamori: SubscriptionState } } } }) =>
    state.domain.appService.mimamori.mimamori.mimamori,
};
