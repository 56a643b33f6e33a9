import type { PaypayGift, PointBalance } from '@/api/point';
import type { Query } from '@/platform/rest';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

const NAMESPACE = 'domain.service.point';
const giftType = toActionType('paypayGift', `${NAMESPACE}.exchange`);

export const fetchPoint = toRequestActions<void, PointBalance>(
  toActionType('point', NAMESPACE).FETCH,
  { awaited: true },
);

/** Stores the newest gift card that has been announced to a member. */
export const saveLastPoint = toSaveAction<{ userId: string; item: { ticketedAt: number } }>(
  toActionType('lastPoint', NAMESPACE).SAVE,
);

/** Gift cards by id. The field `id` itself contains the home's id. */
type GiftsOfSite = { id: string } & Record<string, PaypayGift | string>;

export const fetchPaypayGifts = toRequestActions<{ params?: Query } | undefined, GiftsOfSite>(
  giftType.FETCH_LIST,
  { awaited: true },
);

export const updatePaypayGift = toRequestActions<{
  paypayGiftId: string;
  data: Partial<PaypayGift>;
}>(giftType.UPDATE, { awaited: true });
