import type { RouteTable } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { t, tName, type TextKey } from '@/translations';
import { itemTitleOf, withHeader } from '@/view/components/route';
import { HelpButton } from '@/view/components/uiComponents';

import { MaintenancePage } from './MaintenancePage';

const titled = (title: TextKey) => withHeader(getNotAvailable, () => ({ title: t(title) }));

/** What opens from the cards of the utility's own services. */
export const appServiceRoutes: RouteTable = {
  Maintenance: withHeader(
    () => MaintenancePage,
    () => ({ title: t('under_maintenance') }),
  ),

  SampleCoin_Detail: withHeader(getNotAvailable, (props) => ({ title: tName(itemTitleOf(props)) })),
  SampleWallet_Detail: withHeader(getNotAvailable, () => ({ title: 'Wallet' })),
  SampleWallet_Deposit: withHeader(getNotAvailable, () => ({ title: 'Deposit' })),
  SampleWallet_Withdraw: withHeader(getNotAvailable, () => ({ title: 'Withdraw' })),

  Coupon_AllianceListDetail: withHeader(getNotAvailable, () => ({
    title: t('alliance_list'),
    right: <HelpButton />,
  })),
  Coupon_PointExchangeDetail: titled('point_exchange'),
  Coupon_AllianceDetail: titled('alliance_detail'),
  Coupon_QRCodeReading: titled('2D code reading'),
  Coupon_CannnotReadQRCode: titled('Enter coupon code'),
  Coupon_SelectExchangeBill: titled('point_exchange'),
  Coupon_SuccessPointExchange: withHeader(getNotAvailable, () => ({
    title: t('point_exchange'),
    visibleBackPress: false,
  })),
  Coupon_PointExchangeAllianceList: titled('Exchange for partner points'),
  Coupon_PointExchangeAlliance: titled('point_exchange'),
};
