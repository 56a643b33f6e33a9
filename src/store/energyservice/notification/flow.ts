import { call } from 'typed-redux-saga';

import { push } from '@/platform/push';
import { every } from '@/store/runtime/flows';

import { createAsyncSagas, staySilent } from '../asyncSagas';
import { localPushSlice } from './slice';

/** The phone reminds the member of a challenge by itself. One that fails undoes no participation. */
export const localPushFlow = createAsyncSagas(localPushSlice.actions, [
  {
    pattern: localPushSlice.actions.scheduleLocalPush.type,
    *worker({ payload }) {
      yield* call(push.schedule, payload);
      return payload;
    },
    takeForkEffect: every,
    errorHandler: staySilent,
  },
]);
