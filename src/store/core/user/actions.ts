import type { UserRecord } from '@/api/user';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const actionType = toActionType('user', 'core');

export const fetchUser = toRequestActions<void, UserRecord>(actionType.FETCH);
export const updateUser = toRequestActions<Partial<UserRecord>, Partial<UserRecord>>(
  actionType.UPDATE,
  { awaited: true },
);
