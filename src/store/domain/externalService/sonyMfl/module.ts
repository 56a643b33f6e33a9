import { combineReducers, createReducer } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { SonyMflDeviceState } from '@/api/sonyMfl';
import { inOrder, latest } from '@/store/runtime/flows';

import { DOMAIN_CONSTANT } from '../../constant';
import { headersOfHome } from '../flowSteps';
import { createCardReducer, resetWithLink } from '../group';
import * as action from './actions';
import { sonyMflSelectors, type SonyMflRoot } from './selectors';

const { SONY_MFL } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const initialState: { byDeviceId: Record<string, SonyMflDeviceState> } = { byDeviceId: {} };

const state = createReducer(initialState, (builder) =>
  builder
    .addCase(action.fetchDeviceState.success, ({ byDeviceId }, { payload }) => {
      byDeviceId[payload.deviceId] = payload;
    })
    .addCase(action.saveCustomState, ({ byDeviceId }, { payload: { parentId, item } }) => {
      const stored = byDeviceId[parentId];
      byDeviceId[parentId] = { deviceId: parentId, state: { ...stored?.state, custom: item } };
    }),
);

const saga: ForkEffect[] = [
  latest(
    action.fetchDeviceState,
    function* (deviceId) {
      const headers = yield* headersOfHome(SONY_MFL);
      const toKnown = (root: SonyMflRoot) => sonyMflSelectors.getCustomState(root, { deviceId });
      const before = yield* select(toKnown);
      const answer = yield* call(apiClients.sonyMfl.getDeviceState, headers, deviceId);
      const custom = yield* select(toKnown);
      // What the light has been told meanwhile is newer than what it had to tell.
      return custom === before ? answer : { ...answer, state: { ...answer.state, custom } };
    },
    { by: (deviceId) => deviceId },
  ),
  inOrder(action.execDeviceCapability, function* ({ siteId, deviceId, capabilityId, data }) {
    const headers = yield* headersOfHome(SONY_MFL, siteId);
    return yield* call(
      apiClients.sonyMfl.execDeviceCapability,
      headers,
      deviceId,
      capabilityId,
      data,
    );
  }),
];

/** Ceiling lights that also play sound and hold the remote control of an air conditioner. */
export const sonyMflModule = {
  reducer: resetWithLink(SONY_MFL, combineReducers({ state, card: createCardReducer(SONY_MFL) })),
  action,
  saga,
  selector: sonyMflSelectors,
};
