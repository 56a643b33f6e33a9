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
/** How long a member at a till looks at a covered screen. */
export const OUTCOME_TIMEOUT = 30_000;
const PAUSE = 5000;
/** It leaves within ten seconds. What the history lacks two minutes later has not happened. */
const TERM = 130_000;

const isOlder = ({ agreedAt }: ExchangeRecord, age: number) =>
  getServerTime().getTime() - agreedAt >= age;

/** The exchanges of the same offer, shop and amount. */
export const findAlike = (history: ExchangeHistoryItem[], kind: ExchangeKind) =>
  history
    .filter(({ giftId: couponId, shopId, point }) => isAlike({ couponId, shopId, point }, kind))
    .map(({ id = '' }) => id);

/**
 * The exchanges of a home, or nothing when they can't be had soon. The same list tells what became of
 * the one that is still unknown there.
 */
export function* fetchHistoryAndSettle(
  siteId: string,
  readBy = Date.now() + HISTORY_TIMEOUT,
): Generator<unknown, ExchangeHistoryItem[] | null> {
  const unknown = yield* select(recordsSelectors.pendingInHome, siteId);
  const isLate = !!unknown && isOlder(unknown, TERM);
  const history = yield* call(() =>
    // One that is still under way would hold up the next in a browser.
    withDeadline(readBy, fetchHistory(siteId, HISTORY_TIMEOUT)).catch(() => null),
  );
  if (unknown && history) {
    const isPaid = findAlike(history, unknown).some((id) => !unknown.knownIds.includes(id));
    if (isPaid || isLate) yield* settle(unknown.id, isPaid);
  }
  return history;
}

/** The first word about an exchange counts: a later one changes nothing. */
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
  // Whoever has put the phone away isn't at the till any more: a coupon would run out in the pocket.
  const isAtTill =
    isAwaited &&
    !isOlder(exchange, OUTCOME_TIMEOUT) &&
    appState.getCurrent() === 'active' &&
    isWhereExchanged(exchange);
  if (!isPaid) yield* put(showDialog({ dialog: refusal }));
  else if (isAtTill && isCoupon(exchange)) yield* openCoupon(exchange);
  else yield* put(actions.tell(id));
  // What there is to spend by now.
  yield* put(pointSlice.actions.fetchPoint({ showDialog: false }));
}

export const isCoupon = ({ exchangeType }: ExchangeRecord) =>
  exchangeType === EXCHANGE_TYPE.EXCH_COUPON;

/** A notification may have led the member on, perhaps into a form. */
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

/** Looks every few seconds while the exchange of a home may still be under way. */
const followFlow = latest(
  on(actions.follow),
  function* (siteId) {
    // Most have their answer by then.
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

/** Whoever doesn't stand at a till any more opens the coupon there. */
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

/** Whether the member has opened it, perhaps by another way while the question stood. */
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

/** The member comes back to a home: what happened there meanwhile comes first. */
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

/** There a member looks for the coupon that was put off. At a till no server may answer. */
const searchFlow = every(on(logCurrentScreen), function* ({ currentScreen }) {
  if (currentScreen !== 'PointExchangeHistory') return;
  yield* put(actions.remind());
  yield* tellNews();
});

/** What the member can read there is told as well. */
const readingFlow = every(on(exchangeSlice.actions.fetchHistorySuccess), followHere);

function* tellNews() {
  for (const { id } of yield* select(recordsSelectors.news)) yield* put(actions.tell(id));
}

function* followHere() {
  const siteId = yield* select(siteSelectors.getSelectedSiteId);
  if (siteId) yield* put(actions.follow(siteId));
}

export const outcomeFlows = [followFlow, tellFlow, returnFlow, searchFlow, readingFlow];
