import type { MobileInfo } from '@/api/user';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const updateMobileInfo = toRequestActions<{ isForce: boolean }, MobileInfo[]>(
  toActionType('mobileInfo', 'domain').UPDATE,
);
