import { call, select } from 'typed-redux-saga';

import { energyserviceApi } from '@/api/energyservice/energyserviceApi';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, staySilent } from '../asyncSagas';
import { userSlice } from './slice';

const { getProxyDermsHeader, getWebViewId } = corvaneLumadexModule.selector;
const { fetchUser } = userSlice.actions;

function* fetchUserFlow({ payload }: ReturnType<typeof fetchUser>) {
  const userId = payload?.userId ?? (yield* select(getWebViewId));
  const headers = yield* select(getProxyDermsHeader);
  return yield* call(energyserviceApi.user.fetchUser, headers, userId);
}

export const userFlow = createAsyncSagas(userSlice.actions, [
  { pattern: fetchUser.type, worker: fetchUserFlow, errorHandler: staySilent },
]);
