import { combineReducers } from '@reduxjs/toolkit';

import { appServiceModule } from './appService/module';
import { changeSiteModule } from './changeSite/module';
import { DOMAIN_CONSTANT } from './constant';
import { externalServiceModule } from './externalService/module';
import { hubDeleteCascadeModule } from './hubDeleteCascade/module';
import { initModule } from './init/module';
import { logModule } from './log/module';
import { mainModule } from './main/module';
import { mobileInfoModule } from './mobileInfo/module';
import { notificationModule } from './notification/module';
import { profileModule } from './profile/module';
import { serviceModule } from './service/module';
import { sharedSiteModule } from './sharedSite/module';
import { slicesAtRest } from './slicesAtRest';
import { tutorialModule } from './tutorial/module';
import * as uiActions from './ui/actions';
import { uiReducer } from './ui/reducer';
import { uiSaga } from './ui/saga';
import { uiSelectors } from './ui/selectors';
import { uiFlowModule } from './uiFlow/module';
import { dialogModule } from './uiScreen/dialog';
import { domainUserModule } from './user/module';
import { userInitialModule } from './userInitial/module';
import { domainWeatherModule } from './weather/module';

/** What the app itself knows and does, feature by feature. */
export const domain = {
  constant: DOMAIN_CONSTANT,
  reducers: {
    namespace: () => 'domain',
    ui: uiReducer,
    data: slicesAtRest.data,
    auth: slicesAtRest.auth,
    userInitial: userInitialModule.reducer,
    service: serviceModule.reducer,
    externalService: externalServiceModule.reducer,
    notification: notificationModule.reducer,
    weather: domainWeatherModule.reducer,
    tutorial: tutorialModule.reducer,
    sharedSite: sharedSiteModule.reducer,
    uiScreen: combineReducers({ dialog: dialogModule.slice.reducer }),
    appService: appServiceModule.reducer,
    uiFlow: uiFlowModule.slice.reducer,
  },
  actions: {
    init: initModule.action,
    main: mainModule.action,
    ui: uiActions,
    userInitial: userInitialModule.action,
    service: serviceModule.action,
    externalService: externalServiceModule.action,
    notification: notificationModule.action,
    weather: domainWeatherModule.action,
    tutorial: tutorialModule.action,
    sharedSite: sharedSiteModule.action,
    changeSite: changeSiteModule.action,
    profile: profileModule.action,
    mobileInfo: mobileInfoModule.action,
    log: logModule.action,
    uiScreen: { dialog: dialogModule.slice.actions },
    appService: appServiceModule.action,
    uiFlow: uiFlowModule.slice.actions,
  },
  sagas: [
    ...initModule.saga,
    ...mainModule.saga,
    ...uiSaga,
    ...hubDeleteCascadeModule.saga,
    ...userInitialModule.saga,
    ...serviceModule.saga,
    ...notificationModule.saga,
    ...domainWeatherModule.saga,
    ...sharedSiteModule.saga,
    ...changeSiteModule.saga,
    ...profileModule.saga,
    ...externalServiceModule.saga,
    ...mobileInfoModule.saga,
    ...logModule.saga,
    ...dialogModule.saga,
    ...appServiceModule.saga,
    ...uiFlowModule.saga,
  ],
  selectors: {
    ui: uiSelectors,
    user: domainUserModule.selector,
    userInitial: userInitialModule.selector,
    service: serviceModule.selector,
    externalService: externalServiceModule.selector,
    notification: notificationModule.selector,
    weather: domainWeatherModule.selector,
    tutorial: tutorialModule.selector,
    sharedSite: sharedSiteModule.selector,
    uiScreen: { dialog: dialogModule.selector },
    appService: appServiceModule.selector,
  },
};
