import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withBackToTabs, type FromMenu } from '@/screens/common/settingRoute';
import { titled } from '@/view/components/route';

import { AllianceDetail } from './AllianceDetail';
import { AllianceListDetail } from './AllianceListDetail';
import { CannnotReadQRCode } from './CannnotReadQRCode';
import { PointExchangeAlliance } from './PointExchangeAlliance';
import { PointExchangeAllianceList } from './PointExchangeAllianceList';
import { PointExchangeDetail } from './PointExchangeDetail';
import { PointExchangeHistory } from './PointExchangeHistory';
import { QRCodeReading } from './QRCodeReading';
import { SelectExchangeBill } from './SelectExchangeBill';
import { SuccessPointExchange } from './SuccessPointExchange';

/** The home card that opened the screen. */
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
    Coupon_SelectExchangeBill: { giftId: string; shopId: string | number };
    Coupon_SuccessPointExchange: { couponId: string; selectedBill: number };
    Coupon_PointExchangeAllianceList: NoParams;
    Coupon_PointExchangeAlliance: { giftId: string };
    PointExchangeHistory: FromMenu;
  }
}

/** The exchange of points for coupons, or for the points of partners. */
export const couponRoutes: FeatureRoutes = {
  ServiceStack: {
    Coupon_AllianceListDetail: titled(() => AllianceListDetail, 'alliance_list', { hasHelp: true }),
    Coupon_PointExchangeDetail: titled(() => PointExchangeDetail, 'point_exchange'),
    Coupon_AllianceDetail: titled(() => AllianceDetail, 'alliance_detail'),
    Coupon_QRCodeReading: titled(() => QRCodeReading, '2D code reading'),
    Coupon_CannnotReadQRCode: titled(() => CannnotReadQRCode, 'Enter coupon code'),
    Coupon_SelectExchangeBill: titled(() => SelectExchangeBill, 'point_exchange'),
    Coupon_SuccessPointExchange: titled(() => SuccessPointExchange, 'point_exchange', {
      visibleBackPress: false,
    }),
    Coupon_PointExchangeAllianceList: titled(
      () => PointExchangeAllianceList,
      'Exchange for partner points',
    ),
    Coupon_PointExchangeAlliance: titled(() => PointExchangeAlliance, 'point_exchange'),
  },
  SettingStack: {
    PointExchangeHistory: withBackToTabs(() => PointExchangeHistory, 'Point exchange history'),
  },
};
