import type { PaypayGift } from '@/api/point';
import paypayLogo from '@/assets/images/service/point/paypay_logo.svg';

/** The issuers of the gift cards. */
export const TYPE = { PAYPAY: 'paypay' } as const;

export const LOGO_IMAGES: Readonly<Record<string, number | undefined>> = {
  [TYPE.PAYPAY]: paypayLogo,
};

/** A gift card, and when it was last opened on this phone, in Unix seconds. */
export interface GiftItem extends PaypayGift {
  type?: string;
  checkedAt?: number;
}

/** One new gift card, or the sum of several. */
export interface GiftAlarmItem {
  type?: string;
  amount?: number;
}
