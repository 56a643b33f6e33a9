import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type {
  CampaignApply,
  CampaignDetail,
  CampaignHistoryByUser,
  CampaignRecord,
} from '@/api/energyservice/campaign';

import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';

/** Beyond the end of any list: no popup shows. */
export const NO_POPUP = 99999;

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

interface DetailRequest {
  id: string;
  /** Gets the detail in the place of a success. */
  callback?: (detail: CampaignDetail) => void;
}

const toChangeReducers = <const Name extends Operation, Payload extends { id: string }>(
  name: Name,
) => createAsyncReducers<Name, Payload, CampaignHistoryByUser, CampaignState>({ name });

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
    ...createAsyncReducers<'fetchCampaignDetail', DetailRequest, CampaignDetail, CampaignState>({
      name: 'fetchCampaignDetail',
    }),
    ...toChangeReducers<'upsertPopupReadAt', { id: string }>('upsertPopupReadAt'),
    ...toChangeReducers<'upsertDetailReadAt', { id: string }>('upsertDetailReadAt'),
    ...toChangeReducers<'upsertApplyCampaign', { id: string; campaignApply: CampaignApply }>(
      'upsertApplyCampaign',
    ),
  },
});
