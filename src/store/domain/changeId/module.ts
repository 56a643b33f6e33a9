import { call } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { ChangeIdRequest } from '@/api/userChangeId';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { inOrder } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

const { typePrefix } = toActionType('changeId', 'domain');

const toActions = <Request>(group: string) =>
  toRequestActions<Request>(toRequestTypes(typePrefix, group), { awaited: true });

const changeId = toActions<ChangeIdRequest>('CHANGE_ID');
const resendChangeId = toActions<ChangeIdRequest>('RESEND_CHANGE_ID');
const confirmChangeId = toActions<ChangeIdRequest & { confirmationCode: string }>(
  'CONFIRM_CHANGE_ID',
);

const api = apiClients.userChangeId;

/** Changes the member's sign-in ID, after a confirmation by a code that is sent to the new one. */
export const changeIdModule = {
  action: { changeId, resendChangeId, confirmChangeId },
  saga: [
    inOrder(changeId, function* (request) {
      return yield* call(api.changeId, request);
    }),
    inOrder(resendChangeId, function* (request) {
      return yield* call(api.resendChangeId, request);
    }),
    inOrder(confirmChangeId, function* (request) {
      return yield* call(api.confirmChangeId, request);
    }),
  ],
};
