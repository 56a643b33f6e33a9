import { EXTERNAL_API } from '@/config/envMap';

import { toOptionalRecord } from '../responses';
import { path } from '../path';
import { energyserviceApiClient, type DermsHeaders } from './energyserviceApiClient';

/** The member in the challenge programme. */
export interface DermsUser {
  userId: string;
  addrId?: string;
  termsVer?: number;
  /** YYYYMMDD as a number. */
  termsAgreedAt?: number;
  /** Kilowatt-hours saved, and shifted, so far. Decimal numbers may come as text. */
  savingUsage?: number | string | null;
  positiveUsage?: number | string | null;
  allPoint?: number;
  curPoint?: number;
  memberType?: string;
  /** The household, in the service's codes. */
  addInfo?: Record<string, number>;
  createdAt?: number;
  updatedAt?: number;
}

export const userApi = {
  /** Returns only the id for members without a record, who may never have taken part. */
  fetchUser: async (headers: DermsHeaders, userId: string | undefined) => {
    if (!userId) throw new Error('The member has no id at the energy service');
    return toOptionalRecord<DermsUser>(
      await energyserviceApiClient.get(EXTERNAL_API, path`/derms/users/${userId}`, {
        headers,
        query: { sumUsage: false },
      }),
      { userId },
    );
  },
};
