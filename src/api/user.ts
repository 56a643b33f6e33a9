import { ORVEL_API } from '@/config/envMap';

import { apiWrapper } from './apiWrapper';
import { toOptionalRecord, toRecord } from './responses';

/** One of the phones on which a member uses the app. */
export interface MobileInfo {
  id: string;
  model: string;
  os: string;
  app: Record<string, string>;
  updatedAt: number;
}

export interface UserRecord {
  sub: string;
  email: string;
  email_verified?: boolean;
  phone_number?: string;
  phone_number_verified?: boolean;
  nickname: string;
  /** Names the home whose picture the member uses as their own. */
  picture?: string;
  customerId: string | null;
  agreedTermsOfUse: unknown;
  groupIds: string[] | null;
  locationIds?: string[];
  mobileInformations?: MobileInfo[];
}

export const userApi = {
  fetchUser: async () => toRecord<UserRecord>(await apiWrapper.get(ORVEL_API, '/users'), 'sub'),
  /** Fields that the response leaves out keep the sent values. */
  updateUser: async (changes: Partial<UserRecord>) =>
    toOptionalRecord<Partial<UserRecord>>(
      await apiWrapper.put(ORVEL_API, '/users', { body: changes }),
      changes,
    ),
};

const PICTURE = /^site\/(.+)\/welcome$/;

/** Converts between a home's id and the value of the member's `picture`. */
export const userAttributeConverter = {
  toPictureValue: (siteId: string) => `site/${siteId}/welcome`,
  toSiteIdOfPicture: (picture: string | null | undefined) => PICTURE.exec(picture ?? '')?.[1],
};

/** Returns the current location, which is the last one in the list. */
export const toLocationId = (locationIds: readonly string[] | undefined): string | undefined =>
  locationIds?.at(-1);
