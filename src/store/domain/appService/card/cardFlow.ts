import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { latest, NOTHING } from '@/store/runtime/flows';

import type { AppServiceItem } from './cardSlice';
import { judgeCardStatus, type CardStatus } from './cardStatus';

interface Card<Root> {
  kind: string;
  cardList: (state: Root) => AppServiceItem[];
  saveCardStatus: (change: { kind: string; status: CardStatus }) => Action;
  /** Gives its error, or NOTHING when there is nothing to say about it. */
  fetch: () => Generator<unknown, unknown>;
}

/** Fetches what a card shows and notes how that went. A home without the card needs nothing. */
export const createCardFlow = <Root>(
  actions: Parameters<typeof latest<void, void>>[0],
  { kind, cardList, saveCardStatus, fetch }: Card<Root>,
) =>
  latest(actions, function* () {
    const cards = yield* select(cardList as (state: unknown) => AppServiceItem[]);
    if (!cards.length) return;
    const error = yield* fetch();
    if (error !== NOTHING) yield* put(saveCardStatus({ kind, status: judgeCardStatus(error) }));
  });
