import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const changeSite = toRequestActions<string, string>(
  toActionType('changeSite', 'domain').FETCH,
  { awaited: true },
);
