import { createSlice } from '@reduxjs/toolkit';

import type { BillAnswer } from '@/api/appService';

import { createOperation, idle, type AppServiceAsyncState } from '../operation';

interface BillState {
  fetchBillFlow: AppServiceAsyncState;
  fetchBill: AppServiceAsyncState;
  bill: BillAnswer[];
}

const initialState: BillState = { fetchBillFlow: idle, fetchBill: idle, bill: [] };

/** The bills of all contracts, in their order. The watching service chooses by them. */
export const billSlice = createSlice({
  name: 'domain.appService.bill.bill',
  initialState,
  reducers: {
    ...createOperation<BillState>()('fetchBillFlow'),
    ...createOperation<BillState, void, BillAnswer[] | undefined>()('fetchBill', (state, bills) => {
      if (bills) state.bill = bills;
    }),
  },
});

export const billSelectors = {
  bill: (state: { domain: { appService: { bill: { bill: BillState } } } }) =>
    state.domain.appService.bill.bill.bill,
};
