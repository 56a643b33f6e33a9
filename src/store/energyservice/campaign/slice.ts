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

/** A `popupIndex` past the end of any list. */
export const NO_POPUP = 99999;

/** A campaign, and where the member sees it. */
export interface VisibleCampaign extends CampaignRecord {
  visibleCard?: boolean;
  visiblePopup?: boolean;
  nextScreenOnTab?: string;
}

export const hasPopup = ({ visiblePopup }: VisibleCampaign) => !!visiblePopup;

type Operation =
  'fetchCampaignDetail' | 'upsertPopupReadAt' | 'upsertDetailReadAt' | 'upsertApplyCampaign';

export interface CampaignState extends Record<Operation, AsyncState> {
  data: {
    campaignHistory: VisibleCampaign[];
    /** Applications by campaign id. The server's list of campaigns may lack the latest ones. */
    upsertApplyCampaign: Record<string, CampaignHistoryByUser>;
    forceRenderRequestedAt: number;
    popupIndex: number;
    /** The popups that are shown one after the other. Later changes don't affect them. */
    popupRow: VisibleCampaign[];
  };
}

interface DetailRequest {
  id: string;
  /** Called with the detail. No success is dispatched then. */
  callback?: (detail: CampaignDetail) => void;
}

interface Application {
  id: string;
  campaignApply: CampaignApply;
}

type SentApplication = CampaignHistoryByUser & { id: string };

const toReadReducers = <const Name extends Operation>(name: Name) =>
  createAsyncReducers<Name, { id: string }, CampaignHistoryByUser, CampaignState>({ name });

const initialState: CampaignState = {
  data: {
    campaignHistory: [],
    upsertApplyCampaign: {},
    forceRenderRequestedAt: 0,
    popupIndex: 0,
    popupRow: [],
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
      data.popupRow = data.campaignHistory.filter(hasPopup);
    },
    /** Stores an application that the server already had. */
    saveApplication: ({ data }, { payload }: PayloadAction<SentApplication>) => {
      data.upsertApplyCampaign[payload.id] = payload;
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
    ...toReadReducers('upsertPopupReadAt'),
    ...toReadReducers('upsertDetailReadAt'),
    ...createAsyncReducers<'upsertApplyCampaign', Application, SentApplication, CampaignState>({
      name: 'upsertApplyCampaign',
      successReducer: ({ data }, { payload }) => {
        data.upsertApplyCampaign[payload.id] = payload;
      },
    }),
  },
});
