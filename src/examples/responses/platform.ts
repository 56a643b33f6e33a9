import { toExampleUrl, toPicture } from '../invented';

/** A placeholder for all times. */
const SAMPLE = 1_700_000;

const coupon = {
  id: 'gift0001',
  companyId: '2701',
  code: 'SAMPLE0001',
  exchangeType: 'exchCoupon',
  name: 'おやつのクーポン',
  companyName: '見本菓子店',
  start: SAMPLE,
  end: SAMPLE + 1,
  displayAreas: ['inside', 'outside'],
  externalUrl: '',
  externalOption: '',
  image: toPicture('#F3E3D3', '#B05600'),
  description: '',
  detailContent: { image: 'snack.png', url: toExampleUrl('gift') },
  ticketingImage: toPicture('#F3E3D3', '#B05600'),
};

const toExchange = (id: string) => ({
  id,
  transactionId: `transaction-${id}`,
  point: 1000,
  giftId: coupon.id,
  giftCode: coupon.code,
  exchangeType: 'exchCoupon',
  giftName: coupon.name,
  shopId: 'shop0001',
  shopCode: '001',
  shopName: '見本駅前店',
  siteId: 'site0001',
  option: {},
  expiredAt: '',
  ticketedAt: SAMPLE,
  createdAt: SAMPLE,
});

export const mockCoupons = {
  coupon,
  coupons: {
    count: 100,
    rows: [
      { ...coupon, exchangeType: 'exchPoint' },
      { ...coupon, id: 'gift0002', companyId: '2705', code: 'SAMPLE0002' },
    ],
  },
  /** The offer and the shop that a scanned code stands for. */
  check: { gift: coupon, shop: { id: 'shop0001', name: '見本駅前店' } },
  exchangeCoupon: { id: 'exch0001', transactionsId: 'transaction-exch0001', createdAt: SAMPLE },
  history: [toExchange('exch0001'), toExchange('exch0002')],
};

const mimamori = {
  id: 'watch001',
  siteId: 'site0001',
  serviceId: 'mimamori01',
  name: '電気の見守りサポート',
  key1: '000000000000900003',
  key2: 'コルヴァン',
  key3: '',
  option: {
    alertLevel: 10,
    mail: true,
    mailToItems: [
      { address: 'first@mail.example', label: '家族1' },
      { address: 'second@mail.example', label: '家族2' },
    ],
  },
  createdAt: SAMPLE,
  updatedAt: SAMPLE,
  startedAt: SAMPLE,
  endedAt: SAMPLE,
  deletedAt: SAMPLE,
};

export const mockMimamori = {
  mimamoriList: [mimamori],
  mimamori,
  mimamoriDelete: { id: mimamori.id, deletedAt: SAMPLE },
};
