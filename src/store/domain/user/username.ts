import type { UserRecord } from '@/api/user';
import { env } from '@/config/env';
import { settings } from '@/config/settings';

/**
 * Members sign in with an e-mail address or a mobile number. The identity service accepts only
 * addresses: a number is converted to an alias address, which differs by environment.
 */
export const USERNAME_CONSTANT = {
  ALIAS: { PREFIX: '.user', POSTFIX: `@${settings.aliasMailDomain}` },
  LOCATION_NUMBER: { JP: '+81' },
  LOCALE: { JP: 'ja-JP' },
} as const;

const { ALIAS, LOCATION_NUMBER } = USERNAME_CONSTANT;

const toAliasStart = () => (env.mode === 'production' ? 'prod' : env.mode) + ALIAS.PREFIX;

/** Whether a text is a Japanese mobile number without hyphens. */
export const isPhoneNumber = (text: string) => /^0[6-9]0\d{8}$/.test(text);

/** 09012345678 as +819012345678. */
export const toPhoneNumberWithLocation = (phoneNumber: string) =>
  LOCATION_NUMBER.JP + phoneNumber.slice(1);

/** +819012345678 as 09012345678. */
export const toPhoneNumber = (phoneNumber: string) =>
  `0${phoneNumber.slice(LOCATION_NUMBER.JP.length)}`;

export const toAliasEmail = (phoneNumber: string) =>
  toAliasStart() + toPhoneNumberWithLocation(phoneNumber) + ALIAS.POSTFIX;

/** Returns the username in the identity service for the text that a member typed. */
export const toUsername = (typed: string) => (isPhoneNumber(typed) ? toAliasEmail(typed) : typed);

/** Returns the text that a member typed for a username in the identity service. */
export const checkAliasEmail = (username: string) => {
  const start = toAliasStart();
  const number = username.slice(start.length, -ALIAS.POSTFIX.length);
  const isAliasEmail = username === start + number + ALIAS.POSTFIX && /^\+\d+$/.test(number);
  return { originUsername: isAliasEmail ? toPhoneNumber(number) : username, isAliasEmail };
};

export const isAliasEmail = (username: string) => checkAliasEmail(username).isAliasEmail;

export const aliasEmailToPhoneNumber = (email: string, withLocation = false) => {
  const { originUsername, isAliasEmail: isAlias } = checkAliasEmail(email);
  return isAlias && withLocation ? toPhoneNumberWithLocation(originUsername) : originUsername;
};

/** Whether a member has signed up with a mobile number. */
export const isPhoneUser = (user: Partial<UserRecord>) =>
  !user.email_verified && user.phone_number_verified === true;
