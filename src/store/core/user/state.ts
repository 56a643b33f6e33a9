import type { UserRecord } from '@/api/user';

export interface UserState {
  user: UserRecord;
}

export const initialUserState: UserState = {
  user: {
    sub: '',
    email: '',
    nickname: '',
    customerId: null,
    agreedTermsOfUse: null,
    groupIds: null,
  },
};
