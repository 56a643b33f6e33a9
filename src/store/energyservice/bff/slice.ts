import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppStateRecord } from '@/api/energyservice/bff';

import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';

export interface BffState {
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
