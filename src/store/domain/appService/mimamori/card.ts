import { DOMAIN_CONSTANT } from '../../constant';
import { watchingServiceCard } from '../card/builtInCards';
import { createCardSlice, type CardState } from '../card/cardSlice';
import { findWatch, mimamoriSlice } from './slice';

const { ID } = DOMAIN_CONSTANT.APP_SERVICE.TYPE.MIMAMORI;
const cards = watchingServiceCard[ID]!;
const { fetchMimamoriSuccess, createMimamoriSuccess, deleteMimamoriSuccess } =
  mimamoriSlice.actions;

/** Adds or removes the home's card when the app learns whether the home has a watch. */
const show = ({ bySiteId }: CardState, siteId: string, isWatched: boolean) => {
  const shown = bySiteId[siteId];
  const isShown = shown?.some(({ id }) => id === cards[0]!.id);
  if (shown && isShown !== isWatched) bySiteId[siteId] = isWatched ? cards : [];
};

export const mimamoriCard = createCardSlice('mimamori', ID, {}, 'itemId', (builder) =>
  builder
    .addCase(fetchMimamoriSuccess, (state, { payload }) =>
      show(state, payload.parentId, !!findWatch(payload.item)),
    )
    .addCase(createMimamoriSuccess, (state, { payload }) => show(state, payload.parentId, true))
    .addCase(deleteMimamoriSuccess, (state, { payload }) => show(state, payload.parentId, false)),
);
