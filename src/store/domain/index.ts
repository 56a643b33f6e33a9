import { combineReducers } from '@reduxjs/toolkit';

import { DOMAIN_CONSTANT } from './constant';
import { initModule } from './init/module';
import { logModule } from './log/module';
import { slicesAtRest } from './slicesAtRest';
import * as uiActions from './ui/actions';
import { uiReducer } from './ui/reducer';
import { uiSaga } from './ui/saga';
import { uiSelectors } from './ui/selectors';
import { uiFlowModule } from './uiFlow/module';
import { dialogModule } from './uiScreen/dialog';
import { userInitialModule } from './userInitial/module';

/** What the app itself knows and does, feature by feature. */
export const domain = {
  constant: DOMAIN_CONSTANT,
  reducers: {
    namespace: () => 'domain',
    ui: uiReducer,
    data: slicesAtRest.data,
    auth: slicesAtRest.auth,
    userInitial: userInitialModule.reducer,
    service: slicesAtRest.service,
    externalService: slicesAtRest.externalService,
    notification: slicesAtRest.notification,
    weather: slicesAtRest.weather,
    tutorial: slicesAtRest.tutorial,
    sharedSite: slicesAtRest.sharedSite,
    uiScreen: combineReducers({ dialog: dialogModule.slice.reducer }),
    appService: slicesAtRest.appService,
    uiFlow: uiFlowModule.slice.reducer,
  },
  actions: {
    init: initModule.action,
    ui: uiActions,
    userInitial: userInitialModule.action,
    log: logModule.action,
    uiScreen: { dialog: dialogModule.slice.actions },
    uiFlow: uiFlowModule.slice.actions,
  },
  sagas: [
    ...initModule.saga,
    ...uiSaga,
    ...userInitialModule.saga,
    ...logModule.saga,
    ...dialogModule.saga,
    ...uiFlowModule.saga,
  ],
  selectors: {
    ui: uiSelectors,
    userInitial: userInitialModule.selector,
    uiScreen: { dialog: dialogModule.selector },
  },
};
