import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState, type AsyncState } from '../runtime/asyncState';

/** What the energy service tells the app about itself. */
export interface AppState {
  showForceUpdateDialog?: boolean;
  setInit?: { appUpdateDetail?: string };
  campaignHistory?: unknown[];
}

interface BffState {
  data: AppState;
  fetchAppState: AsyncState;
}

const initialState: BffState = { data: {}, fetchAppState: initialAsyncState };

export const bffSlice = createSlice({
  name: 'energyservice.appstate',
  initialState,
  reducers: {
    hideForceUpdateState: (state) => {
      state.data.showForceUpdateDialog = false;
    },
    ...createAsyncReducers({
      name: 'fetchAppState',
      successReducer: (state: BffState, { payload }: PayloadAction<AppState | undefined>) => {
        state.data = payload ?? {};
      },
    }),
  },
});
