import { combineReducers } from '@reduxjs/toolkit';

import { contractFlow } from './appService/contract/flow';
import { pointInfoFlow } from './appService/pointInfo/flow';
import { userModule } from './appService/user/module';
import { visualizeFlow } from './appService/visualize/flow';
import { changeSiteModule } from './changeSite/module';
import { DOMAIN_CONSTANT } from './constant';
import { externalServiceModule } from './externalService/module';
import { hubDeleteCascadeModule } from './hubDeleteCascade/module';
import { initModule } from './init/module';
import { logModule } from './log/module';
import { mainModule } from './main/module';
import { mobileInfoModule } from './mobileInfo/module';
import { notificationModule } from './notification/module';
import * as serviceActions from './service/service/actions';
import { serviceFlow } from './service/service/flow';
import { sharedSiteModule } from './sharedSite/module';
import { slicesAtRest } from './slicesAtRest';
import * as uiActions from './ui/actions';
import { uiReducer } from './ui/reducer';
import { uiSaga } from './ui/saga';
import { uiSelectors } from './ui/selectors';
import { uiFlowModule } from './uiFlow/module';
import { dialogModule } from './uiScreen/dialog';
import { userInitialModule } from './userInitial/module';
import * as weatherActions from './weather/actions';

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
    externalService: externalServiceModule.reducer,
    notification: notificationModule.reducer,
    weather: slicesAtRest.weather,
    tutorial: slicesAtRest.tutorial,
    sharedSite: sharedSiteModule.reducer,
    uiScreen: combineReducers({ dialog: dialogModule.slice.reducer }),
    appService: combineReducers({
      user: combineReducers({ agreedTermsOfUse: userModule.slice.reducer }),
      ...slicesAtRest.appService,
    }),
    uiFlow: uiFlowModule.slice.reducer,
  },
  actions: {
    init: initModule.action,
    main: mainModule.action,
    ui: uiActions,
    userInitial: userInitialModule.action,
    service: { service: serviceActions },
    externalService: externalServiceModule.action,
    notification: notificationModule.action,
    weather: weatherActions,
    sharedSite: sharedSiteModule.action,
    changeSite: changeSiteModule.action,
    mobileInfo: mobileInfoModule.action,
    log: logModule.action,
    uiScreen: { dialog: dialogModule.slice.actions },
    appService: { user: userModule.slice.actions },
    uiFlow: uiFlowModule.slice.actions,
  },
  sagas: [
    ...initModule.saga,
    ...mainModule.saga,
    ...uiSaga,
    ...hubDeleteCascadeModule.saga,
    ...userInitialModule.saga,
    ...serviceFlow,
    ...notificationModule.saga,
    ...sharedSiteModule.saga,
    ...changeSiteModule.saga,
    ...externalServiceModule.saga,
    ...mobileInfoModule.saga,
    ...logModule.saga,
    ...dialogModule.saga,
    ...contractFlow,
    ...visualizeFlow,
    ...pointInfoFlow,
    ...uiFlowModule.saga,
  ],
  selectors: {
    ui: uiSelectors,
    userInitial: userInitialModule.selector,
    externalService: externalServiceModule.selector,
    notification: notificationModule.selector,
    sharedSite: sharedSiteModule.selector,
    uiScreen: { dialog: dialogModule.selector },
    appService: { user: userModule.selector },
  },
};
