import type { ForkEffect } from 'redux-saga/effects';

import { bffSlice } from '../bff/slice';
import { drDemandSlice } from '../dr/slices';
import { contractSlice } from '../electricity/slice';
import { userSlice } from '../user/slice';
import { createAsyncSagas } from './flows';

function* nothing() {}

/**
 * Operations that other flows wait for and whose server side isn't called yet: they end at once,
 * with nothing stored.
 */
export const awaitingFlows: ForkEffect[] = [
  ...createAsyncSagas(bffSlice.actions, [
    { pattern: bffSlice.actions.fetchAppState.type, worker: nothing },
  ]),
  ...createAsyncSagas(userSlice.actions, [
    { pattern: userSlice.actions.fetchUser.type, worker: nothing },
  ]),
  ...createAsyncSagas(drDemandSlice.actions, [
    { pattern: drDemandSlice.actions.fetchDrDemands.type, worker: nothing },
    { pattern: drDemandSlice.actions.fetchDrDemandsForPopup.type, worker: nothing },
  ]),
  ...createAsyncSagas(contractSlice.actions, [
    { pattern: contractSlice.actions.fetchContracts.type, worker: nothing },
  ]),
];
