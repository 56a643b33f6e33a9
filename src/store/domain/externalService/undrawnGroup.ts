import { combineReducers } from '@reduxjs/toolkit';

import { createCardReducer, createGroupSelectors, resetWithLink, type ExternalCard } from './group';

const noCards: ExternalCard[] = [];

/** The group of a service whose cards nothing draws yet: it keeps them and shows none. */
export const createUndrawnGroup = <ServiceId extends string>(serviceId: ServiceId) => {
  const { createCardList: _, ...selectors } = createGroupSelectors(serviceId);
  return {
    reducer: resetWithLink(serviceId, combineReducers({ card: createCardReducer(serviceId) })),
    selector: { ...selectors, getCardList: () => noCards },
  };
};
