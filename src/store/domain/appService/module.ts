import { combineReducers, createSelector } from '@reduxjs/toolkit';

import { DOMAIN_CONSTANT } from '../constant';
import { billSelectors, billSlice } from './bill/slice';
import { createCardSlice, type AppServiceItem } from './card/cardSlice';
import { displaySettingSelectors, displaySettingSlice } from './contract/displaySetting';
import { contractFlow } from './contract/flow';
import { contractSlice, getContracts } from './contract/slice';
import { switchingFlow } from './contract/switching';
import { expiredSignInFlow } from './expiredSignIn';
import { mimamoriSelectors, subscriptionReducer } from './mimamori/subscription';
import { pointInfoFlows } from './pointInfo/flow';
import { pointInfoCard, pointSelectors, pointSlice } from './pointInfo/slice';
import { userModule } from './user/module';
import { visualizeFlows } from './visualize/flow';
import { visualizeCard, visualizeSelectors, visualizeSlice } from './visualize/slice';
import { weblinkFlow } from './weblink/flow';
import { weblinkCard, weblinkSlice } from './weblink/slice';

const { COUPON, MIMAMORI, SAMPLE_COIN, SAMPLE_WALLET } = DOMAIN_CONSTANT.APP_SERVICE.TYPE;

const sampleCoinCard = createCardSlice('sampleCoin', SAMPLE_COIN.ID);
const sampleWalletCard = createCardSlice('sampleWallet', SAMPLE_WALLET.ID, {}, 'walletId');
const couponCard = createCardSlice('coupon', COUPON.ID);
const mimamoriCard = createCardSlice('mimamori', MIMAMORI.ID);

const noCards: AppServiceItem[] = [];

/** Stands for the cards that are kept and that nothing draws yet: they would leave holes. */
const getUndrawnCards = () => noCards;

/** The utility's own services on the home tab. */
export const appServiceModule = {
  reducer: combineReducers({
    user: combineReducers({ agreedTermsOfUse: userModule.slice.reducer }),
    contract: combineReducers({ contract: contractSlice.reducer }),
    bill: combineReducers({ bill: billSlice.reducer }),
    sampleCoin: combineReducers({ card: sampleCoinCard.slice.reducer }),
    sampleWallet: combineReducers({ card: sampleWalletCard.slice.reducer }),
    visualize: combineReducers({
      visualize: visualizeSlice.reducer,
      displaySetting: displaySettingSlice.reducer,
      card: visualizeCard.slice.reducer,
    }),
    pointInfo: combineReducers({
      point: pointSlice.reducer,
      card: pointInfoCard.slice.reducer,
    }),
    coupon: combineReducers({ card: couponCard.slice.reducer }),
    mimamori: combineReducers({
      mimamori: subscriptionReducer,
      card: mimamoriCard.slice.reducer,
    }),
    weblink: combineReducers({
      weblink: weblinkSlice.reducer,
      card: weblinkCard.slice.reducer,
    }),
  }),
  action: {
    user: userModule.slice.actions,
    contract: { contract: contractSlice.actions },
    bill: { bill: billSlice.actions },
    visualize: {
      visualize: visualizeSlice.actions,
      displaySetting: displaySettingSlice.actions,
      card: visualizeCard.slice.actions,
    },
    pointInfo: { point: pointSlice.actions, card: pointInfoCard.slice.actions },
    weblink: { weblink: weblinkSlice.actions },
  },
  saga: [
    contractFlow,
    switchingFlow,
    ...visualizeFlows,
    ...pointInfoFlows,
    weblinkFlow,
    expiredSignInFlow,
  ],
  selector: {
    user: userModule.selector,
    contract: { contract: getContracts },
    bill: billSelectors,
    visualize: {
      visualize: visualizeSelectors,
      displaySetting: displaySettingSelectors,
      card: visualizeCard.selector,
    },
    pointInfo: { point: pointSelectors, card: pointInfoCard.selector },
    mimamori: mimamoriSelectors,
    app: {
      /** The cards of the selected home, service by service. */
      allCardMap: createSelector(
        [
          getUndrawnCards,
          getUndrawnCards,
          visualizeCard.selector.cardList,
          pointInfoCard.selector.cardList,
          couponCard.selector.cardList,
          getUndrawnCards,
          weblinkCard.selector.cardList,
        ],
        (
          sampleCoinCardList,
          sampleWalletCardList,
          visualizeCardList,
          pointInfoCardList,
          couponCardList,
          mimamoriCardList,
          weblinkCardList,
        ) => ({
          sampleCoinCardList,
          sampleWalletCardList,
          visualizeCardList,
          pointInfoCardList,
          couponCardList,
          mimamoriCardList,
          weblinkCardList,
        }),
      ),
    },
  },
};
