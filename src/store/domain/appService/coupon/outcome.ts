import { call, delay } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { ExchangeHistoryItem } from '@/api/appService';

import type { RunningExchange } from './exchangeSlice';

const { fetchHistory } = apiClients.appService.coupon;

/** An exchange whose answer got lost may still be under way. */
const PATIENCE = 5000;

/** What is known of an exchange. Open: the points may be gone, or not. */
export type Outcome = 'done' | 'refused' | 'open';

const toId = ({ id = '' }: ExchangeHistoryItem) => id;

/** The exchanges of a home until now; null when nobody can tell. */
export const readExchangeIds = (siteId: string): Promise<string[] | null> =>
  fetchHistory(siteId).then(
    (history) => history.map(toId),
    () => null,
  );

/** Looks for an exchange without an answer in its home's history. */
export function* findOutcome(
  exchange: RunningExchange,
  { isUnderWay }: { isUnderWay: boolean },
): Generator<unknown, Outcome> {
  const outcome = yield* look(exchange);
  if (outcome === 'done' || !isUnderWay) return outcome;
  yield* delay(PATIENCE);
  return yield* look(exchange);
}

function* look({
  siteId,
  couponId,
  shopId = '',
  point,
  knownIds,
}: RunningExchange): Generator<unknown, Outcome> {
  try {
    const history = yield* call(fetchHistory, siteId);
    const alike = history.filter(
      (entry) =>
        entry.giftId === couponId && (entry.shopId ?? '') === shopId && entry.point === point,
    );
    if (!alike.length) return 'refused';
    // An earlier one of the same kind must not pass for this one.
    if (!knownIds) return 'open';
    return alike.some((entry) => !knownIds.includes(toId(entry))) ? 'done' : 'refused';
  } catch {
    return 'open';
  }
}
