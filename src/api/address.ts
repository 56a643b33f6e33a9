import { ORVEL_API } from '@/config/envMap';

import { statusOf, toList } from './answers';
import { apiWrapper } from './apiWrapper';
import type { SiteAddress } from './site';

export type AddressRecord = SiteAddress & { zipcode: string };

export const addressApi = {
  /** The places that a postal code stands for; none when nobody knows it. */
  fetchZipcodes: async (zipcode: string) => {
    try {
      const places = await apiWrapper.get(ORVEL_API, '/addresses', { query: { zipcode } });
      return toList<AddressRecord>(places || [], 'zipcode');
    } catch (error) {
      if ([400, 404].includes(statusOf(error) ?? 0)) return [];
      throw error;
    }
  },
};
