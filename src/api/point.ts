import { ORVEL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { toList, toRecord } from './answers';
import { apiWrapper } from './apiWrapper';
import { path } from './path';

export interface PointBalance {
  siteId: string;
  point: number;
  totalPoint: number;
}

export interface PaypayGift {
  id: string;
  url?: string;
  amount?: number;
  cardNo?: string;
  contactNo?: string;
  ticketedAt?: number;
  expiredAt?: number;
}

export const pointApi = {
  fetchPoint: async (siteId: string) =>
    toRecord<PointBalance>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/points`),
      'siteId',
    ),
  fetchPaypayGifts: async (siteId: string, query: Query) =>
    toList<PaypayGift>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/points/exchange/paypaygift`, { query }),
      'id',
    ),
  updatePaypayGift: (siteId: string, giftId: string, body: Partial<PaypayGift>) =>
    apiWrapper.patch(ORVEL_API, path`/sites/${siteId}/points/exchange/paypaygift/${giftId}`, {
      body,
    }),
};
