import type { CouponRecord } from '@/api/appService';
import type { PaypayGift } from '@/api/point';
import type { AllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import type { OpenedCoupon } from '@/store/domain/appService/coupon/exchangeRecords';

import { toExampleUrl } from '../invented';

const CREATED = 1586935600;
const TICKETED = 1586945600;

const point = 30;
const paypayGift = 5000;

export const pointData = {
  siteId: 'siteId',
  point,
  remainingPoint: String(100 - point),
  paypayGift,
  totalPoint: paypayGift + point,
  userId: 'userId',
  deletedAt: null,
  createdAt: CREATED,
  updatedAt: TICKETED,
};

const toGift = (index: number): PaypayGift & Record<string, unknown> => {
  const number = String(index + 1).padStart(2, '0');
  return {
    type: 'paypay',
    id: String(index + 1),
    ownerId: 'ownerId',
    url: toExampleUrl(`gift/sample00000000${number}`),
    amount: 10,
    ticketedAt: TICKETED,
    pGroupId: '000000000000000000001',
    contactNo: `000000000000000${number}`,
    cardNo: `SMPL-0000-0000-00${number}`,
    expiredAt: 1587000000,
    ticketingReason: 'テスト',
    siteId: 'siteId',
    userId: 'userId',
    status: 0,
    deletedAt: null,
    createdAt: CREATED,
    updatedAt: TICKETED,
  };
};

export const paypayGiftList = Array.from({ length: 10 }, (_, index) => toGift(index));

export const mockPointInfo = {
  balance_point_total: '1,640',
  balance_point: '1,090',
  expire_date: '20210803',
  expireDate: '2021年8月3日',
};

/** The balance above the offers, and the one that limits the selectable amounts. */
export const mockPointHeader = { balance_point_total: 567 };
export const mockBillPoint = { balance_point_total: 2025 };

/** The last code was valid, whether it was scanned or typed. */
export const mockQrError = { QRErrorFlag: false };
export const mockStoreCodeError = { storeCodeErrorFlag: false };

const offer = {
  id: 'alliance1',
  companyId: '2701',
  title: '見本百貨店 商品券',
  image: [''],
  sentence: '説明文',
  bannerImage: [''],
  bannerUrl: toExampleUrl('partner'),
} satisfies AllianceInfo;

/** The same offer on all cards. */
export const mockAllianceList: AllianceInfo[] = Array.from({ length: 7 }, () => ({ ...offer }));

const partner = { ...offer, title: '見本ポイント', image: ['corvane_lumadex_sample_product'] };

export const mockPartnerList: AllianceInfo[] = [1, 1, 2, 2, 1].map((number) => ({
  ...partner,
  id: `alliance${number}`,
}));

export const mockAllianceDetail: CouponRecord = {
  id: offer.id,
  name: offer.title,
  description: offer.sentence,
  image: '',
  detailContent: { image: '', url: offer.bannerUrl },
};

export const mockOpenedCoupon: OpenedCoupon = { id: 'coupon1', name: offer.title, point: 2000 };

const toExchange = (exchangeType: string, storesUsed: string) => ({
  exchangedPointLabel: '2,000',
  exchangeType,
  storesUsed,
  companyName: '',
  exchangeDate: '2021/11/11 13:55',
});

export const mockPointExchangeHistory = {
  pointExchangeHistoryList: [
    toExchange('電子クーポン', '見本百貨店 本店'),
    toExchange('提携先ポイントに交換', '見本電器'),
  ],
};

const contractInfoList = ['ファミリープラン', 'ファミリープラン', 'シンプルプラン'].map(
  (contractPlan, index) => ({
    customerNo: `000000000${index + 1}`,
    contractorName: '見本　太郎 様',
    registerdAddress: '見本県見本市xxx',
    contractPlan,
  }),
);

export const mockContractSwitching = {
  contractInfoList,
  displayContractNo: contractInfoList[1]!.customerNo,
};

const toCoin = (
  symbol: string,
  itemId: string,
  id: string,
  name: string,
  yesterdayPrice: number,
  price: number,
) => ({ id, type: 'sampleCoin', symbol, itemId, name, yesterdayPrice, price });

export const mockCoinPrices = {
  bitcoin: toCoin('btc', 'bitcoin', 'app_sampleCoin_bitcoin', 'ビットコイン', 40310.3, 37910.5),
  ethereum: toCoin(
    'eth',
    'ethereum',
    'app_ethereum_ethereum',
    'イーサネットリウム',
    2830.27,
    3220.02,
  ),
};

export const mockWallet = {
  total: { ballance: 47242.16 },
  cash: { ballance: 30000 },
  bitcoin: { symbol: 'btc', yesterdayPrice: 40310.3, price: 37910.5, value: 0.2, ballance: 7582.1 },
  ethereum: { symbol: 'eth', yesterdayPrice: 2830.27, price: 3220.02, value: 3, ballance: 9660.06 },
};
