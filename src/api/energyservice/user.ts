import { EXTERNAL_API } from '@/config/envMap';

import { path } from '../path';
import { toOptionalRecord } from '../responses';
import { energyserviceApiClient, type DermsHeaders } from './energyserviceApiClient';

/** The member in the challenge programme. */
export interface DermsUser {
  userId: string;
  addrId?: string;
  termsVer?: number;
  /** YYYYMMDD as a number. */
  termsAgreedAt?: number;
  /** Kilowatt-hours saved, and shifted, so far. */
  savingUsage?: number;
  positiveUsage?: number;
  allPoint?: number;
  curPoint?: number;
  memberType?: string;
  /** The household, in the service's codes. */
  addInfo?: Record<string, number>;
  createdAt?: number;
  updatedAt?: number;
}

export const userApi = {
  /** For members without a record, who may never have taken part, both totals are 0. */
  fetchUser: async (headers: DermsHeaders, userId: string | undefined) => {
    if (!userId) throw new Error('The member has no id at the energy service');
    const user = toOptionalRecord<DermsUser>(
      await energyserviceApiClient.get(EXTERNAL_API, path`/derms/users/${userId}`, {
        headers,
        query: { sumUsage: false },
      }),
      { userId, savingUsage: 0, positiveUsage: 0 },
    );
    // The server may send decimal numbers as text.
    const [savingUsage, positiveUsage] = [user.savingUsage, user.positiveUsage].map(Number);
    return { ...user, savingUsage, positiveUsage };
  },
};
