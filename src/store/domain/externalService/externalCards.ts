import { createReducer, createSelector, type Reducer, type UnknownAction } from '@reduxjs/toolkit';

import type { CoreRoot } from '../../core/state';
import { toHomeList } from '../service/homeResponse';
import { fetchServices } from '../service/service/actions';
import { deleteExternal } from './external/actions';
import { selectorsOfHome } from './external/selectors';

/** A card of a service, as the server sends it. */
export interface ExternalItem {
  id?: string | number;
  /** Below 0 if the service couldn't provide the card's data. */
  cardStatus?: number;
  siteId?: string;
  [field: string]: unknown;
}

/** A card as the home tab shows it. */
export interface ExternalCard extends Omit<ExternalItem, 'id'> {
  type: string;
  id: string;
}

export interface CardState {
  bySiteId: Record<string, ExternalItem[]>;
}

const initialCardState: CardState = { bySiteId: {} };

/** Stores the cards of one service, by home. */
export const createCardReducer = (serviceId: string) =>
  createReducer(initialCardState, (builder) =>
    builder.addCase(fetchServices.success, (state, { payload }) => {
      state.bySiteId[payload.parentId] = toHomeList(payload.external[serviceId]);
    }),
  );

/** Resets a service's state when its link is deleted. */
export const resetWithLink =
  <State>(serviceId: string, reducer: Reducer<State>): Reducer<State> =>
  (state, action: UnknownAction) => {
    const isRemoved = deleteExternal.success.match(action) && action.payload.id === serviceId;
    return reducer(isRemoved ? undefined : state, action);
  };

type GroupRoot<ServiceId extends string> = CoreRoot & {
  domain: { externalService: Record<ServiceId, { card: CardState }> };
};

const noItems: ExternalItem[] = [];

/** The selectors that every service with cards has. */
export const createGroupSelectors = <ServiceId extends string>(serviceId: ServiceId) => {
  const getItemListBySiteId = (state: GroupRoot<ServiceId>) =>
    state.domain.externalService[serviceId].card.bySiteId;
  const getItemList = (state: GroupRoot<ServiceId>) =>
    getItemListBySiteId(state)[state.core.site.selectedSiteId ?? ''] ?? noItems;
  return {
    ...selectorsOfHome(serviceId),
    getItemListBySiteId,
    getItemList,
    /** The id that the service has for the home. Cards without data, such as offers, may lack it. */
    getIdAtService: (state: GroupRoot<ServiceId>): string | undefined =>
      getItemList(state).find(({ siteId }) => siteId)?.siteId,
    /** The items of the selected home as cards. */
    createCardList: (toCard: (item: ExternalItem) => ExternalCard) =>
      createSelector(getItemList, (items) => items.map(toCard)),
  };
};
