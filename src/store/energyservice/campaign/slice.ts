import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { initialAsyncState } from '../runtime/asyncState';

/** Beyond the end of any list: no popup shows. */
const NO_POPUP = 99999;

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
  reducers: {
    setVisibleCampaigns: ({ data }, { payload }: PayloadAction<object[]>) => {
      data.campaignHistory = payload;
    },
    forceRenderRequestedAt: ({ data }, { payload }: PayloadAction<number>) => {
      data.forceRenderRequestedAt = payload;
    },
    resetPopupIndex: ({ data }) => {
      data.popupIndex = 0;
    },
    incrementPopupIndex: ({ data }) => {
      data.popupIndex += 1;
    },
    noShowPopupIndex: ({ data }) => {
      data.popupIndex = NO_POPUP;
    },
  },
});
