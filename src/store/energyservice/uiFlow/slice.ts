import { createSlice } from '@reduxjs/toolkit';

import { initialAsyncState } from '@/store/runtime/asyncReducers';

export const uiFlowSlice = createSlice({
  name: 'energyservice.uiFlow',
  initialState: { campaign_pressApplyButton: initialAsyncState },
  reducers: {},
});
