import { combineSelectors } from '@/store/runtime/combineSelectors';
import { combineModules } from '@/store/runtime/modules';

import { billSelectors, billSlice } from './bill/slice';
import { displaySettingSelectors, displaySettingSlice } from './contract/displaySetting';
import { contractFlow } from './contract/flow';
import { contractSlice, getContracts } from './contract/slice';
import { switchingFlow } from './contract/switching';
import { couponCard, couponModule } from './coupon/module';
import { expiredSignInFlows } from './expiredSignIn';
import { mimamoriCard } from './mimamori/card';
import { mimamoriFlows } from './mimamori/flow';
import { mimamoriSelectors, mimamoriSlice } from './mimamori/slice';
import { pointInfoFlows } from './pointInfo/flow';
import { pointInfoCard, pointSelectors, pointSlice } from './pointInfo/slice';
import { sampleCoinCard, sampleCoinModule } from './sample/coin';
import { sampleWalletCard, sampleWalletModule } from './sample/wallet';
import { userModule } from './user/module';
import { visualizeFlows } from './visualize/flow';
import { visualizeCard, visualizeSelectors, visualizeSlice } from './visualize/slice';
import { weblinkFlow } from './weblink/flow';
import { weblinkCard, weblinkSelectors, weblinkSlice } from './weblink/slice';

/** The cards of the selected home, service by service. */
const allCardMap = combineSelectors({
  sampleCoinCardList: sampleCoinCard.selector.cardList,
  sampleWalletCardList: sampleWalletCard.selector.cardList,
  visualizeCardList: visualizeCard.selector.cardList,
  pointInfoCardList: pointInfoCard.selector.cardList,
  couponCardList: couponCard.selector.cardList,
  mimamoriCardList: mimamoriCard.selector.cardList,
  weblinkCardList: weblinkCard.selector.cardList,
});

/** The utility's own services on the home tab. */
export const appServiceModule = combineModules({
  user: userModule,
  contract: combineModules({
    contract: {
      slice: contractSlice,
      saga: [contractFlow, switchingFlow],
      selector: getContracts,
    },
  }),
  bill: combineModules({ bill: { slice: billSlice, selector: billSelectors.bill } }),
  sampleCoin: sampleCoinModule,
  sampleWallet: sampleWalletModule,
  visualize: combineModules({
    visualize: { slice: visualizeSlice, saga: visualizeFlows, selector: visualizeSelectors },
    displaySetting: { slice: displaySettingSlice, selector: displaySettingSelectors },
    card: visualizeCard,
  }),
  pointInfo: combineModules({
    point: { slice: pointSlice, saga: pointInfoFlows, selector: pointSelectors },
    card: pointInfoCard,
  }),
  weblink: combineModules({
    weblink: { slice: weblinkSlice, saga: [weblinkFlow], selector: weblinkSelectors },
    card: weblinkCard,
  }),
  coupon: couponModule,
  mimamori: combineModules({
    mimamori: { slice: mimamoriSlice, saga: mimamoriFlows, selector: mimamoriSelectors },
    card: mimamoriCard,
  }),
  expiredSignIn: { saga: expiredSignInFlows },
  app: { selector: { allCardMap } },
});
