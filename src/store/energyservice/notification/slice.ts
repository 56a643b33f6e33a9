import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';

export const localPushSlice = createSlice({
  name: 'energyservice.notification.localPush',
  initialState: { scheduleLocalPush: initialAsyncState },
  reducers: { ...createAsyncReducers({ name: 'scheduleLocalPush' }) },
});
