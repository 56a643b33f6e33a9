import type { ForkEffect } from 'redux-saga/effects';

import { drDemandSlice } from '../dr/slices';
import { createAsyncSagas } from './flows';

function* nothing() {}

/**
 * Operations that other flows wait for and whose server side isn't called yet: they end at once,
 * with nothing stored.
 */
export const awaitingFlows: ForkEffect[] = [
  ...createAsyncSagas(drDemandSlice.actions, [
    { pattern: drDemandSlice.actions.fetchDrDemands.type, worker: nothing },
    { pattern: drDemandSlice.actions.fetchDrDemandsForPopup.type, worker: nothing },
  ]),
];
