import type { PushRegistration } from '@/api/notification';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

import type { ContentAction } from '../../../contentAction';

const types = toActionType('push', 'domain.notification.type');

export const actionType = {
  ...types,
  PUSH_POST_ACTION: toRequestTypes(types.typePrefix, 'PUSH_POST_ACTION'),
};

/** What a notification asks for. It may open a door: it is never logged and never stored. */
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
