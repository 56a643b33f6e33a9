import { takeLatest, type ForkEffect } from 'redux-saga/effects';
import { put, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import { NavigationService } from '@/platform/navigation';

import { DOMAIN_CONSTANT } from '../../constant';
import { createCardFlow } from '../card/cardFlow';
import { CARD_STATUS } from '../card/cardStatus';
import { displaySettingSelectors } from '../contract/displaySetting';
import { askForCard } from '../memberService';
import { weblinkSlice } from '../weblink/slice';
import { fetchVisualizeFlow, visualizeCard, visualizeSelectors, visualizeSlice } from './slice';

const { fetchVisualizeRequest, fetchVisualizeSuccess, fetchVisualizeFailure } =
  visualizeSlice.actions;
const { saveCardStatus, tapNavigation } = visualizeCard.slice.actions;

export const APPROXIMATE_FLAG = { NON_APPLOXIMATE: '0', APPLOXIMATE: '1' } as const;

const billFlow = createCardFlow(fetchVisualizeFlow, {
  kind: DOMAIN_CONSTANT.APP_SERVICE.TYPE.VISUALIZE.KIND.ELECTRICITY_BILL,
  cardList: visualizeCard.selector.cardList,
  saveCardStatus,
  *fetch() {
    const contract = yield* select(displaySettingSelectors.displayContractParams);
    const operation = {
      request: fetchVisualizeRequest,
      success: fetchVisualizeSuccess,
      failure: fetchVisualizeFailure,
    };
    return yield* askForCard(operation, (headers) =>
      apiClients.appService.visualize.fetchVisualize({ ...headers }, contract),
    );
  },
});

/** Opens the bill's own page, or tells when the member service rests. */
const tapFlow = takeLatest(
  tapNavigation.type,
  function* ({ payload: { navigation, item } }: ReturnType<typeof tapNavigation>) {
    const status = yield* select(visualizeSelectors.cardStatus, item);
    if (status === CARD_STATUS.MAINTENANCE) NavigationService.navigate('Maintenance');
    if (status !== CARD_STATUS.NORMAL) return;
    const { claim_info: claim } = yield* select(visualizeSelectors.electricityBill);
    const isApproximate = String(claim?.approximate_flag) === APPROXIMATE_FLAG.APPLOXIMATE;
    const weblinkId = isApproximate ? 'HOME_APPROXIMATE_SCREEN' : 'HOME_MONEY_SCREEN';
    yield* put(weblinkSlice.actions.weblinkFlow({ weblinkId, navigation, item }));
  },
) as ForkEffect;

export const visualizeFlows = [billFlow, tapFlow];
