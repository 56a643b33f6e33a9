import { combineModules, toNamespace } from '@/store/runtime/modules';

import { appModule } from './app/module';
import { bffModule } from './bff/module';
import { campaignModule } from './campaign/module';
import { ENERGYSERVICE_CONSTANT } from './constant';
import { joinsModule } from './dr/joins';
import { drModule } from './dr/module';
import { electricityModule } from './electricity/module';
import { notificationModule } from './notification/module';
import { dialogModule } from './ui/dialog';
import { orderModule } from './ui/order';
import { uiFlowModule } from './uiFlow/module';
import { userModule } from './user/module';

/** The challenges, campaigns and contracts of the utility's energy service. */
export const energyservice = {
  constant: ENERGYSERVICE_CONSTANT,
  ...toNamespace('energyservice', {
    ui: combineModules({ dialog: dialogModule, order: orderModule, joins: joinsModule }),
    app: appModule,
    user: userModule,
    bff: bffModule,
    dr: drModule,
    electricity: electricityModule,
    notification: notificationModule,
    campaign: campaignModule,
    uiFlow: uiFlowModule,
  }),
};
