import { takeLatest, type ForkEffect } from 'redux-saga/effects';
import { put } from 'typed-redux-saga';

import { fetchPointCardFlowRequest, fetchPointCardFlowSuccess } from './actions';

/** Nothing to fetch yet: the refresh goes on at once. */
export const pointInfoFlow: ForkEffect[] = [
  takeLatest(fetchPointCardFlowRequest.type, function* () {
    yield* put(fetchPointCardFlowSuccess());
  }),
];
