import { createSelector } from '@reduxjs/toolkit';

import type { UserRecord } from '@/api/user';

import { selector as coreUser } from '../../core/user/module';
import { isPhoneUser, toPhoneNumber } from './username';

/** The member as the screens name them: who signed up with a mobile number is called by it. */
export const withPhoneAsEmail = (user: UserRecord): UserRecord => ({
  ...user,
  ...(isPhoneUser(user) && user.phone_number && { email: toPhoneNumber(user.phone_number) }),
});

export const domainUserModule = {
  selector: { getUser: createSelector(coreUser.getUser, withPhoneAsEmail) },
};
