import { call, put, putResolve, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import { openUrl } from '@/platform/linking/openUrl';
import { NavigationService } from '@/platform/navigation';
import { toOperation } from '@/store/runtime/asyncReducers';
import { every, latest, on } from '@/store/runtime/flows';
import { awaited } from '@/store/runtime/requestActions';
import { dateTime } from '@/translations';

import { showDialog } from '../../uiScreen/dialog';
import { displaySettingSelectors } from '../contract/displaySetting';
import { getHomeId } from '../memberService';
import { watchAskingScreen } from '../askingScreen';
import { couponSlice } from './couponSlice';
import { pointExchangeDialogs } from './dialogs';

const { actions } = couponSlice;
const { coupon: client } = apiClients.appService;

const listFlow = latest(
  { ...toOperation(actions, 'fetchCoupons'), request: actions.fetchCoupons },
  function* () {
    yield* put(actions.fetchCouponsRequest());
    const siteId = yield* getHomeId();
    const contract = yield* select(displaySettingSelectors.displaySetting);
    const coupons = yield* call(client.fetchCoupons, siteId, {
      ts: dateTime().unix(),
      locationId: contract.kyokyuchiten_tokutei_bango,
    });
    if (siteId !== (yield* getHomeId())) throw new Error('These are the offers of another home');
    return coupons;
  },
);

const singleFlow = latest(
  { ...toOperation(actions, 'fetchCoupon'), request: actions.fetchCoupon },
  function* ({ couponId }) {
    yield* put(actions.fetchCouponRequest());
    return yield* call(client.fetchCoupon, yield* getHomeId(), couponId);
  },
);

const checkListFlow = latest(on(actions.checkAllianceList), function* () {
  const isStillThere = yield* watchAskingScreen();
  try {
    yield* putResolve(awaited(actions.fetchCoupons()));
  } catch {
    if (yield* isStillThere()) yield* put(showDialog({ dialog: pointExchangeDialogs.Error() }));
  }
});

const detailFlow = every(on(actions.clickAllianceCard), function* ({ giftInfo }) {
  NavigationService.navigate('Coupon_AllianceDetail', { giftId: giftInfo.id });
});

const bannerFlow = every(on(actions.clickBanner), function* ({ giftInfo }) {
  yield* call(openUrl, giftInfo.bannerUrl);
});

export const couponFlows = [listFlow, singleFlow, checkListFlow, detailFlow, bannerFlow];
