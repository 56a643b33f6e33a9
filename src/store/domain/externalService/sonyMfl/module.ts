import { combineReducers, createReducer } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { SonyMflDeviceState } from '@/api/sonyMfl';
import { inOrder, latest } from '@/store/runtime/flows';

import { DOMAIN_CONSTANT } from '../../constant';
import { askMachine } from '../appliance/flows';
import { headersOfHome } from '../flowSteps';
import { createCardReducer, resetWithLink } from '../group';
import * as action from './actions';
import { sonyMflSelectors } from './selectors';

const { SONY_MFL } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const initialState: { byDeviceId: Record<string, SonyMflDeviceState> } = { byDeviceId: {} };

const state = createReducer(initialState, (builder) =>
  builder
    .addCase(action.fetchDeviceState.success, ({ byDeviceId }, { payload }) => {
      byDeviceId[payload.deviceId] = payload;
    })
    .addCase(action.saveCustomState, ({ byDeviceId }, { payload: { parentId, change } }) => {
      const { state: stored } = byDeviceId[parentId] ?? {};
      const custom = { ...stored?.custom, ...change(stored?.custom ?? {}) };
      byDeviceId[parentId] = { deviceId: parentId, state: { ...stored, custom } };
    }),
);

const saga: ForkEffect[] = [
  latest(
    action.fetchDeviceState,
    function* (deviceId) {
      const headers = yield* headersOfHome(SONY_MFL);
      const { answer, withCommands } = yield* askMachine(
        () => apiClients.sonyMfl.getDeviceState(headers, deviceId),
        action.saveCustomState,
        ({ parentId }) => parentId === deviceId,
      );
      const { state: told } = answer;
      return { ...answer, state: { ...told, custom: withCommands(told?.custom ?? {}) } };
    },
    { by: (deviceId) => deviceId },
  ),
  inOrder(
    action.execDeviceCapability,
    function* ({ siteId, deviceId, capabilityId, data }) {
      const headers = yield* headersOfHome(SONY_MFL, siteId);
      return yield* call(
        apiClients.sonyMfl.execDeviceCapability,
        headers,
        deviceId,
        capabilityId,
        data,
      );
    },
    { by: ({ siteId }) => siteId },
  ),
];

/** Ceiling lights that also play sound and hold the remote control of an air conditioner. */
export const sonyMflModule = {
  reducer: resetWithLink(SONY_MFL, combineReducers({ state, card: createCardReducer(SONY_MFL) })),
  action,
  saga,
  selector: sonyMflSelectors,
};
