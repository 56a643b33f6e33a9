import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { latest, NOTHING } from '@/store/runtime/flows';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { selector as externalSelectors } from '../../externalService/external/selectors';
import type { AppServiceItem, CardStatusChange } from './cardSlice';
import { judgeCardStatus } from './cardStatus';

interface Card<Root> {
  kind: string;
  cardList: (state: Root) => AppServiceItem[];
  saveCardStatus: (change: CardStatusChange) => Action;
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
    const siteId = yield* select(siteSelectors.getSelectedSiteId);
    // Without the home's links nothing can be asked, and nobody knows how the figures stand.
    if (!siteId || !cards.length || !(yield* select(externalSelectors.areLinksKnown))) return;
    const error = yield* fetch();
    if (error === NOTHING) return;
    yield* put(saveCardStatus({ siteId, kind, status: judgeCardStatus(error) }));
  });
