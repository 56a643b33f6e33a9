import { createSlice } from '@reduxjs/toolkit';

import type { BillAnswer } from '@/api/appService';
import { createAsyncReducers, toOperation } from '@/store/runtime/asyncReducers';

import type { CoreRoot } from '../../../core/state';
import { DOMAIN_CONSTANT } from '../../constant';
import { createCardSlice, type CardState } from '../card/cardSlice';
import { CARD_STATUS, toStatusOfHome } from '../card/cardStatus';
import { displaySettingSlice } from '../contract/displaySetting';
import type { OfSite } from '../memberService';
import { idle, type AppServiceAsyncState } from '../asyncState';

const { ID, KIND } = DOMAIN_CONSTANT.APP_SERVICE.TYPE.VISUALIZE;

/** The bill card has failed until it has once succeeded. */
export const visualizeCard = createCardSlice('visualize', ID, {
  [KIND.ELECTRICITY_BILL]: CARD_STATUS.ERROR,
});

interface VisualizeState {
  fetchVisualizeFlow: AppServiceAsyncState;
  fetchVisualize: AppServiceAsyncState;
  electricityBill: BillAnswer;
  /** Whose bill it is; nobody's once the home shows another contract. */
  siteId: string | null;
}

const initialState: VisualizeState = {
  fetchVisualizeFlow: idle,
  fetchVisualize: idle,
  electricityBill: {},
  siteId: null,
};

export const visualizeSlice = createSlice({
  name: 'domain.appService.visualize.visualize',
  initialState,
  reducers: {
    ...createAsyncReducers({ name: 'fetchVisualizeFlow', state: idle }),
    ...createAsyncReducers<'fetchVisualize', void, OfSite<BillAnswer>, VisualizeState>({
      name: 'fetchVisualize',
      state: idle,
      successReducer: (state, { payload }) => {
        state.electricityBill = payload.item;
        state.siteId = payload.parentId;
      },
    }),
  },
  extraReducers: (builder) =>
    // The home shows another contract now, so the stored bill is no longer the one it asks for.
    builder.addCase(displaySettingSlice.actions.displaySettingSave, (state, { payload }) => {
      if (payload.siteId === state.siteId) state.siteId = null;
    }),
});

export const fetchVisualizeFlow = toOperation(visualizeSlice.actions, 'fetchVisualizeFlow');

type Root = CoreRoot & {
  domain: { appService: { visualize: { visualize: VisualizeState; card: CardState } } };
};

const visualize = (state: Root) => state.domain.appService.visualize;

export const visualizeSelectors = {
  electricityBill: (state: Root) => visualize(state).visualize.electricityBill,
  cardStatus: (state: Root, { kind = '' }: { kind?: string }) =>
    toStatusOfHome(
      visualizeCard.selector.status(state)[kind],
      visualize(state).visualize.siteId,
      state.core.site.selectedSiteId,
    ),
};
