import { createSelector } from '@reduxjs/toolkit';

import type { UserRecord } from '@/api/user';

import { selector as coreUser } from '../../core/user/module';
import { isPhoneUser, toPhoneNumber } from './username';

/** Replaces `email`, which screens show, if the member has signed up with a mobile number. */
export const withPhoneAsEmail = (user: UserRecord): UserRecord => ({
  ...user,
  ...(isPhoneUser(user) && user.phone_number && { email: toPhoneNumber(user.phone_number) }),
});

export const domainUserModule = {
  selector: { getUser: createSelector(coreUser.getUser, withPhoneAsEmail) },
};
