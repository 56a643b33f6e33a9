import type { CouponRecord } from '../../../src/api/appService';
import type { Clock } from '../../clock';
import type { Fields } from '../../context';
import { toPictureUrl } from '../storage/pictures';

const DAY = 86400;

interface Records {
  coupons: CouponRecord[];
  /** The shops that take coupons, by the last digits of the code on their counter. */
  shops: Record<string, { id: string; name: string }>;
  /** By home. */
  giftHistory: Record<string, Fields[]>;
}

export const seeds = (clock: Clock): Records => ({
  coupons,
  shops: {
    '001': { id: 'shop1', name: '駅前店' },
    '002': { id: 'shop2', name: 'さくら通り店' },
  },
  giftHistory: {
    homea: [
      {
        id: 'exchange1',
        point: 1000,
        exchangeType: 'exchCoupon',
        giftId: 'coupon1',
        giftName: 'コーヒーのクーポン',
        companyName: '喫茶ひだまり',
        shopId: 'shop1',
        shopName: '駅前店',
        siteId: 'homea',
        ticketedAt: clock.seconds() - 18 * DAY,
      },
    ],
  },
});

const coupons: CouponRecord[] = [
  {
    id: 'coupon1',
    companyId: 'company1',
    companyName: '喫茶ひだまり',
    code: '4901234567',
    exchangeType: 'exchCoupon',
    name: 'コーヒーのクーポン',
    description: '全国のお店で、お会計に使えます。',
    image: toPictureUrl('cup'),
    detailContent: { image: toPictureUrl('cup'), url: '$cloud/support/tips/cafe' },
    ticketingImage: toPictureUrl('cup'),
  },
  {
    id: 'coupon2',
    companyId: 'company2',
    companyName: 'みどりマーケット',
    code: 'MIDORI0001',
    exchangeType: 'exchPoint',
    name: 'みどりポイント',
    description: 'お買い物のポイントに交換できます。',
    image: toPictureUrl('basket'),
    // Some pictures are only file names, which no phone can load.
    detailContent: { image: 'basket.png', url: '$cloud/support/tips/market' },
  },
  {
    id: 'coupon3',
    companyId: 'company3',
    companyName: '提携ポイントA',
    code: 'PARTNERA01',
    exchangeType: 'exchExternal',
    name: '提携ポイントA',
    description: '',
    image: '',
    externalOption: 'PX_EXCHANGE_A',
  },
];
