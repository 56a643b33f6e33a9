import { combineReducers } from '@reduxjs/toolkit';

import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import { createCardReducer, createGroupSelectors, resetWithLink } from '../group';

const { TYPE, TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;
const { TAMSEN_ENERGY } = TYPE;

const { createCardList, ...selectors } = createGroupSelectors(TAMSEN_ENERGY);

/** The power-retail service. Its cards outlast the link. */
export const tamsenEnergyModule = {
  reducer: resetWithLink(
    TAMSEN_ENERGY,
    combineReducers({ card: createCardReducer(TAMSEN_ENERGY) }),
    ['card'],
  ),
  selector: {
    ...selectors,
    getCardList: createCardList((item) => ({
      ...item,
      type: TAMSEN_ENERGY,
      id: toCardId(TYPE_PREFIX + TAMSEN_ENERGY, item.id),
    })),
  },
};
