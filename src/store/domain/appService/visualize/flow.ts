import { takeLatest, type ForkEffect } from 'redux-saga/effects';
import { put } from 'typed-redux-saga';

import { fetchVisualizeFlowRequest, fetchVisualizeFlowSuccess } from './actions';

/** Nothing to fetch yet: the refresh goes on at once. */
export const visualizeFlow: ForkEffect[] = [
  takeLatest(fetchVisualizeFlowRequest.type, function* () {
    yield* put(fetchVisualizeFlowSuccess());
  }),
];
