import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';

interface DrUiState {
  selectedDate: number;
  reviewRequestedAt: number | null;
}

export const drUiSlice = createSlice({
  name: 'energyservice.dr.ui',
  initialState: (): DrUiState => ({
    selectedDate: Math.floor(Date.now() / 1000),
    reviewRequestedAt: null,
  }),
  reducers: {
    setSelectedDate: (state, { payload }: PayloadAction<number>) => {
      state.selectedDate = payload;
    },
  },
});

export const drDemandSlice = createSlice({
  name: 'energyservice.dr.demand',
  initialState: {
    dataMap: {} as Record<string, object>,
    fetchDrDemands: initialAsyncState,
    fetchDrDemandsForChangeMonth: initialAsyncState,
    fetchDrDemandsForPopup: initialAsyncState,
    acceptDrDemand: initialAsyncState,
    showDrDialog: initialAsyncState,
  },
  reducers: {
    ...createAsyncReducers<'fetchDrDemands', { selectedDate: number }, unknown>({
      name: 'fetchDrDemands',
    }),
    ...createAsyncReducers<'fetchDrDemandsForPopup', { selectedDate: number }, unknown>({
      name: 'fetchDrDemandsForPopup',
    }),
    ...createAsyncReducers<'showDrDialog', { item: object }, unknown>({ name: 'showDrDialog' }),
  },
});

export const drTutorialSlice = createSlice({
  name: 'energyservice.dr.tutorial',
  initialState: { readAtTutorial: null as number | null },
  reducers: {},
});
