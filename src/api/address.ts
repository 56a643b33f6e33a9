import { ORVEL_API } from '@/config/envMap';

import { toList } from './answers';
import { apiWrapper } from './apiWrapper';
import type { SiteAddress } from './site';

export type AddressRecord = SiteAddress & { zipcode: string };

export const addressApi = {
  /** The places that a postal code stands for; none when nobody knows it. */
  fetchZipcodes: async (zipcode: string) =>
    toList<AddressRecord>(
      await apiWrapper.get(ORVEL_API, '/addresses', { query: { zipcode } }),
      'zipcode',
    ),
};
