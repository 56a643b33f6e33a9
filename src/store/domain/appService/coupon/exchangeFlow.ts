import { call, put, select } from 'typed-redux-saga';

import { statusOf } from '@/api/answers';
import { apiClients } from '@/api/apiClients';
import { device } from '@/platform/device';
import { NavigationService } from '@/platform/navigation';
import type { DialogProps } from '@/store/runtime/dialog';
import { every, on, once } from '@/store/runtime/flows';
import { dateTime } from '@/translations';

import { selector as userSelectors } from '../../../core/user/selectors';
import { DOMAIN_CONSTANT } from '../../constant';
import { logCurrentScreen } from '../../log/actions';
import { askConfirm, showDialog } from '../../uiScreen/dialog';
import { isAnswerLost, isRefused, isSignInExpired } from '../answerStatus';
import { findMemberHeaders } from '../memberService';
import { pointSelectors } from '../pointInfo/slice';
import { couponSelectors, EXCHANGE_TYPE } from './couponSlice';
import { pointExchangeDialogs } from './dialogs';
import {
  exchangeSelectors,
  exchangeSlice,
  type ExchangeChoice,
  type RunningExchange,
} from './exchangeSlice';
import { findOutcome, isOver, readExchangeIds, type Outcome } from './outcome';

const { actions } = exchangeSlice;

/**
 * One exchange at a time. What became of the last one comes first: its points may be gone, and
 * another try would spend more. Without a choice that is all there is to do.
 */
const exchangeFlow = once(on(actions.exchangeCoupon), function* (choice) {
  const last = yield* select(exchangeSelectors.running);
  // A coupon that stands longer could pay in two shops.
  const isSeen = !!last?.doneAt && (!!choice || isOver(last.doneAt));
  if (last && !isSeen) {
    yield* put(actions.exchangeCouponRequest());
    const outcome = last.doneAt ? 'done' : yield* findOutcome(last, { isUnderWay: !choice });
    // Whoever has been told for so long looks again with the next exchange.
    if (outcome === 'open' && !choice && isOver(last.startedAt)) {
      yield* put(actions.exchangeCouponInit());
      return;
    }
    if (outcome !== 'refused' || !choice) {
      yield* conclude(last, outcome);
      return;
    }
    yield* put(actions.exchangeCouponInit());
  }
  if (last) yield* close();
  if (choice) yield* exchange(choice);
});

function* exchange({ couponId, point, shopId, memberId }: ExchangeChoice) {
  const { [couponId]: coupon } = yield* select(couponSelectors.byId);
  const { balance_point_total: pointBalance } = yield* select(pointSelectors.point);
  const pointBalanceFetchedAt = yield* select(pointSelectors.fetchedDate);
  const headers = yield* findMemberHeaders();
  if (!coupon || !headers) {
    yield* put(showDialog({ dialog: pointExchangeDialogs.Error() }));
    return;
  }

  const { siteId } = headers;
  const { name: shopName, exchangeType } = coupon;
  const reading = readExchangeIds(siteId);
  const question = pointExchangeDialogs.exchangeCouponConfirm({ shopName, point, exchangeType });
  if (!(yield* askConfirm(question))) return;
  yield* put(actions.exchangeCouponRequest());
  const knownIds = yield* call(() => reading);
  const startedAt = dateTime().unix();
  const about = { siteId, couponId, exchangeType, shopId, point };
  const running: RunningExchange = { ...about, startedAt, knownIds, doneAt: null };
  yield* save(running);

  let outcome: Outcome = 'done';
  let refusal: DialogProps | undefined;
  try {
    yield* call(
      apiClients.appService.coupon.exchangeCoupon,
      siteId,
      couponId,
      { ...headers, requestedAt: startedAt },
      {
        shopId,
        point,
        option: { deviceUniqueId: device.uniqueId, pointBalanceFetchedAt, pointBalance, memberId },
      },
    );
  } catch (error) {
    const isNo = isRefused(error) || isSignInExpired(error);
    if (isNo) refusal = toRefusal(error);
    outcome = isNo ? 'refused' : yield* findOutcome(running, { isUnderWay: isAnswerLost(error) });
  }
  yield* conclude(running, outcome, refusal);
}

function* save(exchange: RunningExchange) {
  const userId = yield* select(userSelectors.getUserId);
  yield* put(actions.saveRunning({ userId, exchange }));
}

function* close() {
  yield* put(actions.closeRunning({ userId: yield* select(userSelectors.getUserId) }));
}

/** Shows the member what has become of the points. */
function* conclude(
  running: RunningExchange,
  outcome: Outcome,
  refusal = pointExchangeDialogs.PointExchangeFailure(),
) {
  if (outcome === 'done') {
    yield* save({ ...running, doneAt: running.doneAt ?? dateTime().unix() });
    yield* put(actions.exchangeCouponSuccess());
    yield* handOver(running);
    return;
  }
  yield* put(actions.exchangeCouponFailure(new Error(`The exchange is ${outcome}`)));
  if (outcome === 'refused') {
    yield* close();
    yield* put(showDialog({ dialog: refusal }));
  } else if (yield* askConfirm(pointExchangeDialogs.outcomeUnknown())) {
    NavigationService.navigate('PointExchangeHistory');
  }
}

function* handOver({ couponId, exchangeType, point }: RunningExchange) {
  if (exchangeType === EXCHANGE_TYPE.EXCH_COUPON) {
    NavigationService.navigate('Coupon_SuccessPointExchange', { couponId, selectedBill: point });
    return;
  }
  yield* askConfirm(pointExchangeDialogs.exchangeCouponSuccess());
  yield* close();
  NavigationService.navigate('Service');
}

interface Refusal {
  response?: { data?: { code?: unknown; message?: unknown } };
}

/** The server's own words are about the membership number. */
const toRefusal = (error: unknown) => {
  const { HTTP_STATUS_CODE, ERROR_CODE } = DOMAIN_CONSTANT;
  const { code, message } = (error as Refusal).response?.data ?? {};
  const hasMessage =
    statusOf(error) === HTTP_STATUS_CODE.BAD_REQUEST && code === ERROR_CODE.CUSTOM_MESSAGE_CODE;
  return hasMessage ? pointExchangeDialogs.MemberIdError(message) : undefined;
};

/**
 * The app may have ended before the member saw the outcome, or the member has gone to look at the
 * history. On the home they learn it, and a coupon that is paid comes back.
 */
const resumeFlow = every(on(logCurrentScreen), function* ({ currentScreen }) {
  if (currentScreen !== 'Service' || !(yield* select(exchangeSelectors.running))) return;
  yield* put(actions.exchangeCoupon());
});

export const exchangeFlows = [exchangeFlow, resumeFlow];
