import type { BillResponse } from '@/api/appService';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import type { HomeCard } from '@/store/domain/service/homeCard';

import { toExampleUrl, toPicture } from '../invented';

const { VISUALIZE, POINT_INFO, COUPON, MIMAMORI, WEBLINK } = DOMAIN_CONSTANT.APP_SERVICE.TYPE;

export const mockAppServiceCards: HomeCard[] = [
  { id: 'app_visualize_abcd1234', type: VISUALIZE.ID, name: '電気料金' },
  {
    id: 'pointInfo1',
    type: POINT_INFO.ID,
    kind: POINT_INFO.KIND.POINT,
    name: 'point',
    deviceId: 'sample1',
  },
  { id: 'gift1', type: COUPON.ID, kind: COUPON.KIND.ALLIANCE_LIST, name: 'ポイント掲載先一覧' },
  { id: 'gift2', type: COUPON.ID, kind: COUPON.KIND.POINT_EXCHANGE, name: 'ポイント交換' },
  {
    id: 'mimamori1',
    type: MIMAMORI.ID,
    kind: MIMAMORI.KIND.MIMAMORI_SETTING,
    name: 'みまもりサービス',
  },
  {
    id: 'weblink1',
    type: WEBLINK.ID,
    kind: WEBLINK.KIND.MEMBER_PAGE,
    title: '会員サイトTop',
    contents: {
      card: { image: { uri: toPicture('#CBE9F7', '#0B769C') } },
      actionUrl: toExampleUrl('member'),
    },
  },
];

/** The same six cards for every home. */
export const mockCards = [...mockAppServiceCards];

export const mockBill: BillResponse = {
  claim_info: {
    settlement_year_month: '202108',
    settlement_period: '7月1日〜7月31日',
    claim_money: '9,876',
    claim_money_unit: '円',
    electricity_usage: '265',
    approximate_flag: '0',
  },
};
