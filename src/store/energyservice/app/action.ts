import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';

export interface AppAction {
  actionDisplayId?: string;
  actionDisplayData?: object;
  actionRate?: boolean;
}

export const actionSlice = createSlice({
  name: 'energyservice.action',
  initialState: { doAction: initialAsyncState, autoSignIn: initialAsyncState },
  reducers: { ...createAsyncReducers<'doAction', AppAction, AppAction>({ name: 'doAction' }) },
});
