import { call } from 'typed-redux-saga';

import { push } from '@/platform/push';
import type { LocalPushParams } from '@/platform/push/types';
import { toActionType } from '@/store/runtime/actionTypes';
import { every } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

const actionType = toActionType('localPush', 'domain.notification.type');

const scheduleLocalPush = toRequestActions<LocalPushParams, LocalPushParams>(actionType.CREATE, {
  awaited: true,
});

/** Notifications that the phone itself shows at a scheduled time. */
export const localPushModule = {
  action: { actionType, scheduleLocalPush },
  saga: [
    every(scheduleLocalPush, function* (notification) {
      yield* call(push.schedule, notification);
      return notification;
    }),
  ],
};
