import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState } from '../runtime/asyncState';

export const localPushSlice = createSlice({
  name: 'energyservice.notification.localPush',
  initialState: { scheduleLocalPush: initialAsyncState },
  reducers: { ...createAsyncReducers({ name: 'scheduleLocalPush' }) },
});
