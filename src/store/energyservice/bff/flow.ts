import { call, select } from 'typed-redux-saga';

import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import { device } from '@/platform/device';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, staySilent } from '../asyncSagas';
import { bffSlice } from './slice';

const { fetchAppState } = bffSlice.actions;

/** The phone names itself in the first request after a start, whatever becomes of that request. */
let isNamed = false;

function* fetchAppStateFlow() {
  const query = isNamed ? {} : { deviceId: device.uniqueId };
  isNamed = true;
  const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
  return yield* call(energyserviceApi.bff.fetchAppstate, headers, query);
}

export const bffFlow = createAsyncSagas(bffSlice.actions, [
  { pattern: fetchAppState.type, worker: fetchAppStateFlow, errorHandler: staySilent },
]);
