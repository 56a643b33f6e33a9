import { createReducer, createSelector } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import { fetchUnlessPreloaded } from '@/api/preloading';
import { inOrder, latest } from '@/store/runtime/flows';

import { saveSelectedSiteId } from '../../core/site/actions';
import { selector as siteSelectors } from '../../core/site/selectors';
import { fetchInstallable, fetchUserSites } from '../init/module';
import { userInitialActions as action, type Installable } from './actions';

interface UserInitialState {
  installable: Installable;
}

const initialState: UserInitialState = {
  installable: { models: [], initialModels: [], displayOption: {} },
};

interface Root {
  domain: { userInitial: UserInitialState };
}

const getInstallable = (state: Root) => state.domain.userInitial.installable;
type List = readonly string[] | null | undefined;
const without = (list: List, hidden: List) =>
  (list ?? []).filter((entry) => !hidden?.includes(entry));

/** The devices and services that the member may add to the selected home. */
export const userInitialModule = {
  action,
  reducer: createReducer(initialState, (builder) =>
    builder.addCase(action.fetchInstallable.success, (state, { payload }) => {
      state.installable = payload;
    }),
  ),
  saga: [
    latest(action.fetchInstallable, function* (siteId) {
      const installable = yield* call(() =>
        fetchUnlessPreloaded(apiClients.userInitial.fetchInstallable, siteId),
      );
      return { ...installable, siteId };
    }),
    inOrder(action.registerCustomerId, function* (registration) {
      const result = yield* call(apiClients.userInitial.register, registration);
      yield* fetchUserSites();
      const siteId = yield* select(siteSelectors.getMainSiteId);
      if (siteId) {
        yield* put(saveSelectedSiteId(siteId));
        yield* fetchInstallable(siteId);
      }
      return result;
    }),
  ],
  selector: {
    /** The home of these lists. After a switch, those of the new home may still be loading. */
    getInstallableSiteId: (state: Root) => getInstallable(state).siteId,
    getShowModels: createSelector(getInstallable, ({ models, displayOption }) =>
      without(models, displayOption?.hiddenModels),
    ),
    getShowExternalServices: createSelector(getInstallable, ({ externalServices, displayOption }) =>
      without(externalServices, displayOption?.hiddenExternalServices),
    ),
    getInitialModel: (state: Root) => getInstallable(state).initialModels[0],
    getDisplayOption: (state: Root) => getInstallable(state).displayOption ?? {},
  },
};
