import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CampaignRecord } from '@/api/energyservice/campaign';

import { initialAsyncState, type AsyncState } from '@/store/runtime/asyncReducers';

/** Beyond the end of any list: no popup shows. */
const NO_POPUP = 99999;

/** A campaign, as far as it is meant for the member. */
export interface VisibleCampaign extends CampaignRecord {
  visibleCard?: boolean;
  visiblePopup?: boolean;
  nextScreenOnTab?: string;
}

type Operation =
  'fetchCampaignDetail' | 'upsertPopupReadAt' | 'upsertDetailReadAt' | 'upsertApplyCampaign';

export interface CampaignState extends Record<Operation, AsyncState> {
  data: {
    campaignHistory: VisibleCampaign[];
    upsertApplyCampaign: object;
    forceRenderRequestedAt: number;
    popupIndex: number;
  };
}

const initialState: CampaignState = {
  data: {
    campaignHistory: [],
    upsertApplyCampaign: {},
    forceRenderRequestedAt: 0,
    popupIndex: 0,
  },
  fetchCampaignDetail: initialAsyncState,
  upsertPopupReadAt: initialAsyncState,
  upsertDetailReadAt: initialAsyncState,
  upsertApplyCampaign: initialAsyncState,
};

export const campaignSlice = createSlice({
  name: 'energyservice.campaign',
  initialState,
  reducers: {
    setVisibleCampaigns: ({ data }, { payload }: PayloadAction<VisibleCampaign[]>) => {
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
