import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { latest, NOTHING } from '@/store/runtime/flows';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { selector as externalSelectors } from '../../externalService/external/selectors';
import type { AppServiceItem, CardStatusChange } from './cardSlice';
import { judgeCardStatus } from './cardStatus';

/** With `isSilent`, a failure changes neither the card nor its status, and opens no dialog. */
export interface CardRequest {
  isSilent?: boolean;
}

interface Card<Root> {
  kind: string;
  cardList: (state: Root) => AppServiceItem[];
  saveCardStatus: (change: CardStatusChange) => Action;
  /** Returns the error of a failed request, or NOTHING to leave the card's status as it is. */
  fetch: (options?: CardRequest) => Generator<unknown, unknown>;
}

/** Creates a flow that fetches a card's data and stores its status, if the home has the card. */
export const createCardFlow = <Root>(
  actions: Parameters<typeof latest<CardRequest | undefined, void>>[0],
  { kind, cardList, saveCardStatus, fetch }: Card<Root>,
) =>
  latest(
    actions,
    function* (options) {
      const cards = yield* select(cardList as (state: unknown) => AppServiceItem[]);
      const siteId = yield* select(siteSelectors.getSelectedSiteId);
      // Without the home's links the request isn't possible, and the card's status stays as it is.
      if (!siteId || !cards.length || !(yield* select(externalSelectors.areLinksKnown))) return;
      const error = yield* fetch(options);
      if (error === NOTHING) return;
      yield* put(saveCardStatus({ siteId, kind, status: judgeCardStatus(error) }));
    },
    // A silent request doesn't replace one whose failure is shown.
    { by: (options) => options?.isSilent },
  );
