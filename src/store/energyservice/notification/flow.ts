import { call } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { remind } from '@/platform/push/ringFor';
import { every } from '@/store/runtime/flows';

import { createAsyncSagas, staySilent } from '../asyncSagas';
import { localPushSlice } from './slice';

/** The phone reminds the member of a challenge by itself. One that fails undoes no participation. */
export const localPushFlow = createAsyncSagas(localPushSlice.actions, [
  {
    pattern: localPushSlice.actions.scheduleLocalPush.type,
    *worker({ payload }) {
      const member = yield* call(identity.getStoredUser);
      if (member) yield* call(remind, member.username, payload);
      return payload;
    },
    takeForkEffect: every,
    errorHandler: staySilent,
  },
]);
