import { combineModules, toNamespace } from '@/store/runtime/modules';

import { appServiceModule } from './appService/module';
import { authModule } from './auth/ratoc';
import { changeIdModule } from './changeId/module';
import { changeSiteModule } from './changeSite/module';
import { DOMAIN_CONSTANT } from './constant';
import { domainDataModule } from './data/module';
import { externalServiceModule } from './externalService/module';
import { initModule } from './init/module';
import { logModule } from './log/module';
import { mainModule } from './main/module';
import { mobileInfoModule } from './mobileInfo/module';
import { newDeviceModule } from './newDevice/module';
import { notificationModule } from './notification/module';
import { profileModule } from './profile/module';
import { serviceModule } from './service/module';
import { sharedSiteModule } from './sharedSite/module';
import { tutorialModule } from './tutorial/module';
import { uiModule } from './ui/module';
import { uiFlowModule } from './uiFlow/module';
import { dialogModule } from './uiScreen/dialog';
import { surveyAnswersModule } from './uiScreen/surveyAnswers';
import { domainUserModule } from './user/module';
import { userInitialModule } from './userInitial/module';
import { domainWeatherModule } from './weather/module';

/** The features of the app itself. */
export const domain = {
  constant: DOMAIN_CONSTANT,
  ...toNamespace('domain', {
    init: initModule,
    main: mainModule,
    ui: uiModule,
    data: domainDataModule,
    newDevice: newDeviceModule,
    auth: authModule,
    user: domainUserModule,
    userInitial: userInitialModule,
    service: serviceModule,
    notification: notificationModule,
    weather: domainWeatherModule,
    tutorial: tutorialModule,
    sharedSite: sharedSiteModule,
    changeSite: changeSiteModule,
    changeId: changeIdModule,
    profile: profileModule,
    externalService: externalServiceModule,
    mobileInfo: mobileInfoModule,
    log: logModule,
    uiScreen: combineModules({ dialog: dialogModule, surveyAnswers: surveyAnswersModule }),
    appService: appServiceModule,
    uiFlow: uiFlowModule,
  }),
};
