import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { titled } from '@/view/components/route';

/** The home card that led here. */
interface FromCard {
  type?: string;
  item?: object;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Coupon_AllianceListDetail: FromCard;
    Coupon_PointExchangeDetail: FromCard;
    Coupon_AllianceDetail: { giftId: string };
    Coupon_QRCodeReading: NoParams;
    Coupon_CannnotReadQRCode: NoParams;
    Coupon_SelectExchangeBill: { giftId: string; shopId: string };
    Coupon_SuccessPointExchange: { couponId: string; selectedBill: number };
    Coupon_PointExchangeAllianceList: NoParams;
    Coupon_PointExchangeAlliance: { giftId: string };
  }
}

/** Points turn into coupons and into the points of partners. */
export const couponRoutes: FeatureRoutes = {
  ServiceStack: {
    Coupon_AllianceListDetail: titled(getNotAvailable, 'alliance_list', { hasHelp: true }),
    Coupon_PointExchangeDetail: titled(getNotAvailable, 'point_exchange'),
    Coupon_AllianceDetail: titled(getNotAvailable, 'alliance_detail'),
    Coupon_QRCodeReading: titled(getNotAvailable, '2D code reading'),
    Coupon_CannnotReadQRCode: titled(getNotAvailable, 'Enter coupon code'),
    Coupon_SelectExchangeBill: titled(getNotAvailable, 'point_exchange'),
    Coupon_SuccessPointExchange: titled(getNotAvailable, 'point_exchange', {
      visibleBackPress: false,
    }),
    Coupon_PointExchangeAllianceList: titled(getNotAvailable, 'Exchange for partner points'),
    Coupon_PointExchangeAlliance: titled(getNotAvailable, 'point_exchange'),
  },
};
