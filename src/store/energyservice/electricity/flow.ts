import { call, select } from 'typed-redux-saga';

import { energyserviceApi } from '@/api/energyservice/energyserviceApi';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, staySilent } from '../asyncSagas';
import { contractSlice } from './slice';

const { fetchContracts } = contractSlice.actions;

function* fetchContractsFlow() {
  const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
  return yield* call(energyserviceApi.electricityContract.fetchElectricityContracts, headers);
}

export const contractFlow = createAsyncSagas(contractSlice.actions, [
  { pattern: fetchContracts.type, worker: fetchContractsFlow, errorHandler: staySilent },
]);
