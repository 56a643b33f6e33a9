import { combineModules, toNamespace } from '@/store/runtime/modules';

import { actionModule } from './app/doAction';
import { authModule, stateModule } from './app/slices';
import { bffFlow } from './bff/flow';
import { bffSelectors } from './bff/selectors';
import { bffSlice } from './bff/slice';
import { campaignFlow } from './campaign/flow';
import { popupRowFlow } from './campaign/popupRow';
import { campaignSelectors } from './campaign/selectors';
import { campaignSlice } from './campaign/slice';
import { ENERGYSERVICE_CONSTANT } from './constant';
import { drDemandFlow } from './dr/flow';
import { joinsSelectors, joinsSlice } from './dr/joins';
import { reviewFlow } from './dr/review';
import { drDemandSelectors, drTutorialSelectors, drUiSelectors } from './dr/selectors';
import { drDemandSlice, drTutorialSlice, drUiSlice } from './dr/slices';
import { contractFlow } from './electricity/flow';
import { contractSelectors, contractSlice } from './electricity/slice';
import { localPushFlow } from './notification/flow';
import { localPushSlice } from './notification/slice';
import { dialogModule } from './ui/dialog';
import { orderSelectors, orderSlice } from './ui/order';
import { uiFlow } from './uiFlow/flow';
import { uiFlowSlice } from './uiFlow/slice';
import { userFlow } from './user/flow';
import { userSelectors } from './user/selectors';
import { userSlice } from './user/slice';

/** The challenges, campaigns and contracts of the utility's energy service. */
export const energyservice = {
  constant: ENERGYSERVICE_CONSTANT,
  ...toNamespace('energyservice', {
    ui: combineModules({
      dialog: dialogModule,
      order: { slice: orderSlice, selector: orderSelectors },
      joins: { slice: joinsSlice, selector: joinsSelectors },
    }),
    app: combineModules({ auth: authModule, state: stateModule, action: actionModule }),
    user: { slice: userSlice, saga: userFlow, selector: userSelectors },
    bff: { slice: bffSlice, saga: bffFlow, selector: bffSelectors },
    dr: combineModules({
      demand: { slice: drDemandSlice, saga: drDemandFlow, selector: drDemandSelectors },
      tutorial: { slice: drTutorialSlice, selector: drTutorialSelectors },
      ui: { slice: drUiSlice, saga: reviewFlow, selector: drUiSelectors },
    }),
    electricity: combineModules({
      contract: { slice: contractSlice, saga: contractFlow, selector: contractSelectors },
    }),
    notification: combineModules({ localPush: { slice: localPushSlice, saga: localPushFlow } }),
    campaign: {
      slice: campaignSlice,
      saga: [...campaignFlow, ...popupRowFlow],
      selector: campaignSelectors,
    },
    uiFlow: { slice: uiFlowSlice, saga: uiFlow },
  }),
};
