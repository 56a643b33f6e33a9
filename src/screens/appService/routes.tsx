import type { RouteTable } from '@/platform/navigation/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { t, tName, type TextKey } from '@/translations';
import { itemTitleOf, withHeader } from '@/view/components/route';
import { HelpButton } from '@/view/components/uiComponents';

import { MaintenancePage } from './MaintenancePage';

const titled = (title: TextKey) => withHeader(NotAvailable, () => ({ title: t(title) }));

/** What opens from the cards of the utility's own services. */
export const appServiceRoutes: RouteTable = {
  Maintenance: withHeader(MaintenancePage, () => ({ title: t('under_maintenance') })),

  SampleCoin_Detail: withHeader(NotAvailable, (props) => ({ title: tName(itemTitleOf(props)) })),
  SampleWallet_Detail: withHeader(NotAvailable, () => ({ title: 'Wallet' })),
  SampleWallet_Deposit: withHeader(NotAvailable, () => ({ title: 'Deposit' })),
  SampleWallet_Withdraw: withHeader(NotAvailable, () => ({ title: 'Withdraw' })),

  Coupon_AllianceListDetail: withHeader(NotAvailable, () => ({
    title: t('alliance_list'),
    right: <HelpButton />,
  })),
  Coupon_PointExchangeDetail: titled('point_exchange'),
  Coupon_AllianceDetail: titled('alliance_detail'),
  Coupon_QRCodeReading: titled('2D code reading'),
  Coupon_CannnotReadQRCode: titled('Enter coupon code'),
  Coupon_SelectExchangeBill: titled('point_exchange'),
  Coupon_SuccessPointExchange: withHeader(NotAvailable, () => ({
    title: t('point_exchange'),
    visibleBackPress: false,
  })),
  Coupon_PointExchangeAllianceList: titled('Exchange for partner points'),
  Coupon_PointExchangeAlliance: titled('point_exchange'),
};
