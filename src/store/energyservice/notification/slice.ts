import { createSlice } from '@reduxjs/toolkit';

import type { LocalPushParams } from '@/platform/push/types';
import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';

export const localPushSlice = createSlice({
  name: 'energyservice.notification.localPush',
  initialState: { scheduleLocalPush: initialAsyncState },
  reducers: {
    ...createAsyncReducers<'scheduleLocalPush', LocalPushParams, LocalPushParams>({
      name: 'scheduleLocalPush',
    }),
  },
});
