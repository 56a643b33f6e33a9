import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, race, select, take } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { ExchangeHistoryItem } from '@/api/appService';
import { appState } from '@/platform/appState';
import { withDeadline } from '@/platform/deadline';
import { getActiveRoute, NavigationService } from '@/platform/navigation';
import { getServerTime } from '@/platform/serverTime';
import type { DialogProps } from '@/store/runtime/dialog';
import { every, inOrder, latest, on } from '@/store/runtime/flows';

import { saveSelectedSiteId } from '../../../core/site/actions';
import { selector as siteSelectors } from '../../../core/site/selectors';
import { stateSlice } from '../../../energyservice/app/module';
import { logCurrentScreen } from '../../log/actions';
import { askUntilAnswered, showDialog, closeDialogIfShown } from '../../uiScreen/dialog';
import { pointSlice } from '../pointInfo/slice';
import { EXCHANGE_TYPE } from './couponSlice';
import { pointExchangeDialogs } from './dialogs';
import {
  isAlike,
  recordsSelectors,
  recordsSlice,
  type ExchangeKind,
  type ExchangeRecord,
} from './exchangeRecords';
import { exchangeSlice } from './exchangeSlice';

const { actions } = recordsSlice;
const { fetchHistory } = apiClients.appService.coupon;

export const HISTORY_TIMEOUT = 10_000;
/** Milliseconds that the screen stays blocked at most while the member waits at a checkout. */
export const OUTCOME_TIMEOUT = 30_000;
const PAUSE = 5000;
/** Milliseconds until an exchange missing in the history has failed: 10 s to send it, and 2 min. */
const TERM = 130_000;

const isOlder = ({ agreedAt }: ExchangeRecord, age: number) =>
  getServerTime().getTime() - agreedAt >= age;

/** Returns the ids of the exchanges with the same offer, shop and amount. */
export const findAlike = (history: ExchangeHistoryItem[], kind: ExchangeKind) =>
  history
    .filter(({ giftId: couponId, shopId, point }) => isAlike({ couponId, shopId, point }, kind))
    .map(({ id = '' }) => id);

/**
 * Fetches a home's exchange history, which also tells the outcome of a pending exchange. Returns
 * null if the history can't be loaded in time.
 */
export function* fetchHistoryAndSettle(
  siteId: string,
  readBy = Date.now() + HISTORY_TIMEOUT,
): Generator<unknown, ExchangeHistoryItem[] | null> {
  const unknown = yield* select(recordsSelectors.pendingInHome, siteId);
  const isLate = !!unknown && isOlder(unknown, TERM);
  const history = yield* call(() =>
    // The request has a timeout too: in a browser, a running one would hold up the next.
    withDeadline(readBy, fetchHistory(siteId, HISTORY_TIMEOUT)).catch(() => null),
  );
  if (unknown && history) {
    const isPaid = findAlike(history, unknown).some((id) => !unknown.knownIds.includes(id));
    if (isPaid || isLate) yield* settle(unknown.id, isPaid);
  }
  return history;
}

/** Stores the outcome of an exchange and tells the member. Only the first outcome counts. */
export function* settle(
  id: string,
  isPaid: boolean,
  refusal: DialogProps = pointExchangeDialogs.PointExchangeFailure(),
) {
  const { [id]: exchange } = yield* select(recordsSelectors.byId);
  if (!exchange || exchange.isPaid) return;
  const isAwaited = (yield* select(recordsSelectors.awaited)) === id;
  yield* put(isPaid ? actions.pay(id) : actions.close(id));
  if (isAwaited) {
    const { exchangeCouponSuccess, exchangeCouponFailure } = exchangeSlice.actions;
    yield* put(actions.stopAwaiting());
    yield* put(isPaid ? exchangeCouponSuccess() : exchangeCouponFailure(new Error('No exchange')));
  }
  // A coupon that opens in the background, when nobody is at the checkout, would expire unseen.
  const isAtTill =
    isAwaited &&
    !isOlder(exchange, OUTCOME_TIMEOUT) &&
    appState.getCurrent() === 'active' &&
    isWhereExchanged(exchange);
  if (!isPaid) yield* put(showDialog({ dialog: refusal }));
  else if (isAtTill && isCoupon(exchange)) yield* openCoupon(exchange);
  else yield* put(actions.tell(id));
  // Updates the balance.
  yield* put(pointSlice.actions.fetchPoint({ showDialog: false }));
}

export const isCoupon = ({ exchangeType }: ExchangeRecord) =>
  exchangeType === EXCHANGE_TYPE.EXCH_COUPON;

/** Whether the exchange's screen is still open. A notification may have opened another one. */
const isWhereExchanged = ({ couponId }: ExchangeRecord) => {
  const { params } = getActiveRoute(NavigationService.getRootState()) ?? {};
  return (params as { giftId?: string } | undefined)?.giftId === couponId;
};

function* openCoupon(exchange: ExchangeRecord) {
  yield* put(actions.show(exchange.id));
  goToCoupon(exchange);
}

const goToCoupon = ({ couponId, point }: ExchangeRecord) =>
  NavigationService.navigate('Coupon_SuccessPointExchange', { couponId, selectedBill: point });

/** Checks the history every few seconds while a home's exchange may still be running. */
const followFlow = latest(
  on(actions.follow),
  function* (siteId) {
    // Waits before the first check, because most exchanges get a response by then.
    if (yield* select(recordsSelectors.awaited)) yield* delay(PAUSE);
    while (true) {
      const unknown = yield* select(recordsSelectors.pendingInHome, siteId);
      if (!unknown) return;
      const isLast = isOlder(unknown, TERM);
      yield* fetchHistoryAndSettle(siteId);
      if (isLast) return;
      yield* delay(PAUSE);
    }
  },
  { by: (siteId) => siteId },
);

/** Tells the member about a paid exchange. A coupon opens only if the member wants it to. */
const tellFlow = inOrder(on(actions.tell), function* (id) {
  const exchange = yield* select(recordsSelectors.untold, id);
  if (!exchange) return;
  if (isCoupon(exchange)) {
    yield* offerCoupon(exchange);
    return;
  }
  const leadsHome = isWhereExchanged(exchange);
  yield* askUntilAnswered(pointExchangeDialogs.exchangeCouponSuccess(leadsHome));
  yield* put(actions.close(id));
  if (leadsHome) NavigationService.navigate('Service');
});

/** Asks whether to open a paid coupon. Returns whether the member has opened or used it. */
export function* offerCoupon(exchange: ExchangeRecord): Generator<unknown, boolean> {
  const question = pointExchangeDialogs.couponPaid(exchange);
  const { isWanted = false, isUsed } = yield* race({
    isWanted: askUntilAnswered(question),
    isUsed: take((action: Action) => actions.close.match(action) && action.payload === exchange.id),
  });
  if (isUsed) {
    yield* closeDialogIfShown(question);
    return true;
  }
  if (isWanted) yield* openCoupon(exchange);
  else yield* put(actions.putOff(exchange.id));
  return isWanted;
}

/** When the member opens the home tab, an open coupon and news of exchanges come first. */
const returnFlow = every(
  on(logCurrentScreen, stateSlice.actions.foreground, saveSelectedSiteId),
  function* () {
    if (getActiveRoute(NavigationService.getRootState())?.name !== 'Service') return;
    const coupon = yield* select(recordsSelectors.openedCoupon);
    if (coupon) goToCoupon(coupon);
    yield* tellNews();
    yield* followHere();
  },
);

/** Offers postponed coupons again when the member opens the history. This needs no request. */
const searchFlow = every(on(logCurrentScreen), function* ({ currentScreen }) {
  if (currentScreen !== 'PointExchangeHistory') return;
  yield* put(actions.remind());
  yield* tellNews();
});

/** Checks the home's pending exchange again when the history has been loaded. */
const readingFlow = every(on(exchangeSlice.actions.fetchHistorySuccess), followHere);

function* tellNews() {
  for (const { id } of yield* select(recordsSelectors.news)) yield* put(actions.tell(id));
}

function* followHere() {
  const siteId = yield* select(siteSelectors.getSelectedSiteId);
  if (siteId) yield* put(actions.follow(siteId));
}

export const outcomeFlows = [followFlow, tellFlow, returnFlow, searchFlow, readingFlow];
