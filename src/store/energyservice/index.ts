import { combineReducers } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';

import { actionSlice } from './app/action';
import { actionFlow } from './app/doAction';
import { authSlice, stateSlice } from './app/slices';
import { bffFlow } from './bff/flow';
import { bffSelectors } from './bff/selectors';
import { bffSlice } from './bff/slice';
import { campaignSelectors } from './campaign/selectors';
import { campaignSlice } from './campaign/slice';
import { ENERGYSERVICE_CONSTANT } from './constant';
import { drDemandSlice, drTutorialSlice, drUiSlice } from './dr/slices';
import { contractFlow } from './electricity/flow';
import { contractSlice } from './electricity/slice';
import { localPushSlice } from './notification/slice';
import { drDemandFlow } from './dr/flow';
import { dialogProps, dialogSaga, dialogSlice } from './ui/dialog';
import { orderSelectors, orderSlice } from './ui/order';
import { uiFlowSlice } from './uiFlow/slice';
import { userFlow } from './user/flow';
import { userSelectors } from './user/selectors';
import { userSlice } from './user/slice';

const reducers = {
  namespace: () => 'energyservice',
  ui: combineReducers({ dialog: dialogSlice.reducer, order: orderSlice.reducer }),
  app: combineReducers({
    auth: authSlice.reducer,
    state: stateSlice.reducer,
    action: actionSlice.reducer,
  }),
  user: userSlice.reducer,
  bff: bffSlice.reducer,
  dr: combineReducers({
    demand: drDemandSlice.reducer,
    tutorial: drTutorialSlice.reducer,
    ui: drUiSlice.reducer,
  }),
  electricity: combineReducers({ contract: contractSlice.reducer }),
  notification: combineReducers({ localPush: localPushSlice.reducer }),
  campaign: campaignSlice.reducer,
  uiFlow: uiFlowSlice.reducer,
};

export type EnergyserviceState = {
  [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]>;
};

interface Root {
  energyservice: EnergyserviceState;
}

const sagas: ForkEffect[] = [
  ...dialogSaga,
  ...actionFlow,
  ...userFlow,
  ...bffFlow,
  ...contractFlow,
  ...drDemandFlow,
];

/** The challenges, campaigns and contracts of the utility's energy service. */
export const energyservice = {
  constant: ENERGYSERVICE_CONSTANT,
  reducers,
  sagas,
  actions: {
    ui: { dialog: dialogSlice.actions, order: orderSlice.actions },
    app: { auth: authSlice.actions, state: stateSlice.actions, action: actionSlice.actions },
    user: userSlice.actions,
    bff: bffSlice.actions,
    dr: {
      demand: drDemandSlice.actions,
      tutorial: drTutorialSlice.actions,
      ui: drUiSlice.actions,
    },
    electricity: { contract: contractSlice.actions },
    notification: { localPush: localPushSlice.actions },
    campaign: campaignSlice.actions,
    uiFlow: uiFlowSlice.actions,
  },
  selectors: {
    ui: { dialog: { dialogProps }, order: orderSelectors },
    app: {
      auth: { state: (state: Root) => state.energyservice.app.auth },
      state: {
        state: (state: Root) => state.energyservice.app.state,
        initState: (state: Root) => state.energyservice.app.state.init,
        focusState: (state: Root) => state.energyservice.app.state.focus,
      },
      action: { doActionState: (state: Root) => state.energyservice.app.action.doAction },
    },
    user: userSelectors,
    bff: bffSelectors,
    electricity: {
      contract: { contracts: (state: Root) => state.energyservice.electricity.contract.data },
    },
    campaign: campaignSelectors,
  },
};
