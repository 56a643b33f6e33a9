import { createSlice } from '@reduxjs/toolkit';

import { initialAsyncState } from '../runtime/asyncState';

export const uiFlowSlice = createSlice({
  name: 'energyservice.uiFlow',
  initialState: { campaign_pressApplyButton: initialAsyncState },
  reducers: {},
});
