import { takeLatest, type ForkEffect } from 'redux-saga/effects';
import { put } from 'typed-redux-saga';

import { fetchContractFlowRequest, fetchContractFlowSuccess } from './actions';

/** Nothing to fetch yet: the refresh goes on at once. */
export const contractFlow: ForkEffect[] = [
  takeLatest(fetchContractFlowRequest.type, function* () {
    yield* put(fetchContractFlowSuccess());
  }),
];
