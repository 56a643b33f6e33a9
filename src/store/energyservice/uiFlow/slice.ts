import { createSlice } from '@reduxjs/toolkit';

import type { CampaignApply } from '@/api/energyservice/campaign';

import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';

interface Application {
  id: string;
  type: string;
  campaignApply: CampaignApply;
  /** What the member has pressed, such as 「参加する」. */
  buttonName: string;
  /** Opens or closes the question that shows the answers once more. */
  setIsConfirmAnswer: (isOpen: boolean) => void;
}

export interface UiFlowState {
  campaign_pressApplyButton: AsyncState;
}

const initialState: UiFlowState = { campaign_pressApplyButton: initialAsyncState };

export const uiFlowSlice = createSlice({
  name: 'energyservice.uiFlow',
  initialState,
  reducers: {
    ...createAsyncReducers<'campaign_pressApplyButton', Application>({
      name: 'campaign_pressApplyButton',
    }),
  },
});
