import { ORVEL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { apiWrapper } from './apiWrapper';
import { path } from './path';
import { nullIfStatus, toOptionalList, toOptionalRecord } from './responses';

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
  /** Returns 0 points for a home without a record, which may never have collected any. */
  fetchPoint: async (siteId: string) =>
    toOptionalRecord<PointBalance>(
      await nullIfStatus(apiWrapper.get(ORVEL_API, path`/sites/${siteId}/points`), 404),
      { siteId, point: 0, totalPoint: 0 },
    ),
  fetchPaypayGifts: async (siteId: string, query: Query) =>
    toOptionalList<PaypayGift>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/points/exchange/paypaygift`, { query }),
      'id',
    ),
  updatePaypayGift: (siteId: string, giftId: string, body: Partial<PaypayGift>) =>
    apiWrapper.patch(ORVEL_API, path`/sites/${siteId}/points/exchange/paypaygift/${giftId}`, {
      body,
    }),
};
