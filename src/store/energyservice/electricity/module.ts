import { createSlice } from '@reduxjs/toolkit';
import { call, select } from 'typed-redux-saga';

import type { ElectricityContract } from '@/api/energyservice/electricityContract';
import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';
import { combineModules } from '@/store/runtime/modules';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, suppressErrorDialog } from '../asyncSagas';

interface ContractState {
  data: ElectricityContract[];
  fetchContracts: AsyncState;
}

const initialState: ContractState = { data: [], fetchContracts: initialAsyncState };

export const contractSlice = createSlice({
  name: 'energyservice.electricity.contract',
  initialState,
  reducers: createAsyncReducers<
    'fetchContracts',
    object,
    ElectricityContract[] | undefined,
    ContractState
  >({
    name: 'fetchContracts',
    successReducer: (state, { payload }) => {
      state.data = payload ?? [];
    },
  }),
});

interface Root {
  energyservice: { electricity: { contract: ContractState } };
}

/** The member's contracts, as the energy service knows them. */
export const electricityModule = combineModules({
  contract: {
    slice: contractSlice,
    saga: createAsyncSagas(contractSlice.actions, [
      {
        pattern: contractSlice.actions.fetchContracts.type,
        *worker() {
          const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
          return yield* call(
            energyserviceApi.electricityContract.fetchElectricityContracts,
            headers,
          );
        },
        errorHandler: suppressErrorDialog,
      },
    ]),
    selector: { contracts: (root: Root) => root.energyservice.electricity.contract.data },
  },
});
