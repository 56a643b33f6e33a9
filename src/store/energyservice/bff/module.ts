import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { call, delay, select } from 'typed-redux-saga';

import type { AppStateRecord } from '@/api/energyservice/bff';
import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import { device } from '@/platform/device';
import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';
import { latest } from '@/store/runtime/flows';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, suppressErrorDialog } from '../asyncSagas';

interface BffState {
  data: AppStateRecord;
  fetchAppState: AsyncState;
}

const initialState: BffState = { data: {}, fetchAppState: initialAsyncState };

export const bffSlice = createSlice({
  name: 'energyservice.appstate',
  initialState,
  reducers: {
    saveAppState: (state, { payload }: PayloadAction<AppStateRecord>) => {
      state.data = payload;
    },
    hideForceUpdateState: (state) => {
      state.data.showForceUpdateDialog = false;
    },
    ...createAsyncReducers({
      name: 'fetchAppState',
      successReducer: (state: BffState, { payload }: PayloadAction<AppStateRecord | undefined>) => {
        state.data = payload ?? {};
      },
    }),
  },
});

interface Root {
  energyservice: { bff: BffState };
}

const state = ({ energyservice }: Root) => energyservice.bff;
const data = (root: Root) => state(root).data;
const showForceUpdateDialog = (root: Root) => data(root).showForceUpdateDialog;

/** Whether the phone has sent its id. Only the first request after a start contains the id. */
let isNamed = false;

/** The app state from the energy service: whether an update is required, and the campaigns. */
export const bffModule = {
  slice: bffSlice,
  saga: createAsyncSagas(bffSlice.actions, [
    {
      pattern: bffSlice.actions.fetchAppState.type,
      takeForkEffect: latest,
      *worker() {
        // A return by a tapped notification triggers several requests at once. The delay lets
        // `latest` cancel all but the last before they are sent.
        yield* delay(0);
        const query = isNamed ? {} : { deviceId: device.uniqueId };
        isNamed = true;
        const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
        return yield* call(energyserviceApi.bff.fetchAppstate, headers, query);
      },
      errorHandler: suppressErrorDialog,
    },
  ]),
  selector: {
    state,
    appState: state,
    showForceUpdateDialog,
    setInit: (root: Root) => data(root).setInit,
    modalOptions: createSelector(showForceUpdateDialog, (visible) => ({ visible })),
    campaignHistory: (root: Root) => data(root).campaignHistory,
  },
};
