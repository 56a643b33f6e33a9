import { createSlice } from '@reduxjs/toolkit';

import type { BillResponse } from '@/api/appService';
import { createAsyncReducers } from '@/store/runtime/asyncReducers';

import { idle, type AppServiceAsyncState } from '../asyncState';

interface BillState {
  fetchBillFlow: AppServiceAsyncState;
  fetchBill: AppServiceAsyncState;
  bill: BillResponse[];
}

const initialState: BillState = { fetchBillFlow: idle, fetchBill: idle, bill: [] };

/** The bills of all contracts, in the same order. They tell which contracts can be watched. */
export const billSlice = createSlice({
  name: 'domain.appService.bill.bill',
  initialState,
  reducers: {
    ...createAsyncReducers({ name: 'fetchBillFlow', state: idle }),
    ...createAsyncReducers<'fetchBill', void, BillResponse[] | undefined, BillState>({
      name: 'fetchBill',
      state: idle,
      successReducer: (state, { payload }) => {
        if (payload) state.bill = payload;
      },
    }),
  },
});

export const billSelectors = {
  bill: (state: { domain: { appService: { bill: { bill: BillState } } } }) =>
    state.domain.appService.bill.bill.bill,
};
