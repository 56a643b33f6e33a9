import { createSlice } from '@reduxjs/toolkit';

import { initialAsyncState } from '../runtime/asyncState';

export const campaignSlice = createSlice({
  name: 'energyservice.campaign',
  initialState: {
    data: {
      campaignHistory: [] as object[],
      upsertApplyCampaign: {},
      forceRenderRequestedAt: 0,
      popupIndex: 0,
    },
    fetchCampaignDetail: initialAsyncState,
    upsertPopupReadAt: initialAsyncState,
    upsertDetailReadAt: initialAsyncState,
    upsertApplyCampaign: initialAsyncState,
  },
  reducers: {},
});
