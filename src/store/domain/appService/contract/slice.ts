import { createSlice } from '@reduxjs/toolkit';

import type { ContractInfo } from '@/api/appService';

import type { CoreRoot } from '../../../core/state';
import type { OfSite } from '../memberService';
import { createOperation, idle, type AppServiceAsyncState } from '../operation';

interface ContractState {
  fetchContractFlow: AppServiceAsyncState;
  fetchContract: AppServiceAsyncState;
  fetchContractInfo: AppServiceAsyncState;
  contract: ContractInfo[];
  /** Whose contracts these are. */
  siteId: string | null;
}

const initialState: ContractState = {
  fetchContractFlow: idle,
  fetchContract: idle,
  fetchContractInfo: idle,
  contract: [],
  siteId: null,
};

export const contractSlice = createSlice({
  name: 'domain.appService.contract.contract',
  initialState,
  reducers: {
    ...createOperation<ContractState>()('fetchContractFlow'),
    ...createOperation<ContractState>()('fetchContract'),
    ...createOperation<ContractState, void, OfSite<ContractInfo[]>>()(
      'fetchContractInfo',
      (state, { parentId, item }) => {
        state.contract = item;
        state.siteId = parentId;
      },
    ),
  },
});

const { actions } = contractSlice;

export const fetchContractFlow = {
  request: actions.fetchContractFlowRequest,
  success: actions.fetchContractFlowSuccess,
  failure: actions.fetchContractFlowFailure,
};

type Root = CoreRoot & {
  domain: { appService: { contract: { contract: ContractState } } };
};

const noContracts: ContractInfo[] = [];

/** The contracts of the selected home, in the member service's order. */
export const getContracts = (state: Root): ContractInfo[] => {
  const { contract, siteId } = state.domain.appService.contract.contract;
  return siteId === state.core.site.selectedSiteId ? contract : noContracts;
};
