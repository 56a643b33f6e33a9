import { call, delay } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { ExchangeHistoryItem } from '@/api/appService';
import { dateTime } from '@/translations';

import type { RunningExchange } from './exchangeSlice';

const { fetchHistory } = apiClients.appService.coupon;

/** An exchange whose answer got lost may still be under way. */
const PATIENCE = 5000;

/** In seconds. After that an exchange is no longer under way, and its coupon no longer fresh. */
export const LIFETIME = 600;

export const isOver = (since: number) => dateTime().unix() - since >= LIFETIME;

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
  startedAt,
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
    if (!knownIds && !isOver(startedAt)) return 'open';
    const isNew = (entry: ExchangeHistoryItem) =>
      knownIds
        ? !knownIds.includes(toId(entry))
        : Math.abs((entry.ticketedAt ?? 0) - startedAt) < LIFETIME;
    return alike.some(isNew) ? 'done' : 'refused';
  } catch {
    return 'open';
  }
}
