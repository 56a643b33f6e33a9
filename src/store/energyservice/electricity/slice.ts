import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ElectricityContract } from '@/api/energyservice/electricityContract';

import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';

export interface ContractState {
  data: ElectricityContract[];
  fetchContracts: AsyncState;
}

const initialState: ContractState = { data: [], fetchContracts: initialAsyncState };

export const contractSlice = createSlice({
  name: 'energyservice.electricity.contract',
  initialState,
  reducers: {
    ...createAsyncReducers<
      'fetchContracts',
      object,
      ElectricityContract[] | undefined,
      ContractState
    >({
      name: 'fetchContracts',
      successReducer: (state, { payload }: PayloadAction<ElectricityContract[] | undefined>) => {
        state.data = payload ?? [];
      },
    }),
  },
});

export const contractSelectors = {
  contracts: (root: { energyservice: { electricity: { contract: ContractState } } }) =>
    root.energyservice.electricity.contract.data,
};
