import type { PushRegistration } from '@/api/notification';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

import type { ContentAction } from '../../../contentAction';

const types = toActionType('push', 'domain.notification.type');

export const actionType = {
  ...types,
  PUSH_POST_ACTION: toRequestTypes(types.typePrefix, 'PUSH_POST_ACTION'),
};

/** The action of a notification. It may contain credentials: it is never logged or stored. */
export interface PushPayload extends ContentAction {
  popupId?: string;
  popupData?: unknown;
}

export const registerPush = toRequestActions<{ isForce?: boolean } | undefined, PushRegistration>(
  actionType.CREATE,
  { awaited: true },
);
export const deletePush = toRequestActions<
  void,
  { pushInfo: Pick<PushRegistration, 'deviceUniqueId' | 'appId'>; result: unknown }
>(actionType.DELETE);
export const pushPostAction = toRequestActions<{ payload: PushPayload }, void>(
  actionType.PUSH_POST_ACTION,
);
