import type { FeatureRoutes } from '@/platform/navigation/routes';
import { tName } from '@/translations';
import { itemTitleOf, withHeader } from '@/view/components/route';

import { SampleWalletDeposit, SampleWalletWithdraw } from './SampleCashForm';
import { SampleCoinDetail } from './SampleCoinDetail';
import { SampleWalletDetail } from './SampleWalletDetail';

/** The home card that has opened the screen. */
interface FromCard {
  type?: string;
  item?: { title?: string; name?: string; itemId?: string; walletId?: string };
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    SampleCoin_Detail: FromCard;
    SampleWallet_Detail: FromCard;
    SampleWallet_Deposit: FromCard;
    SampleWallet_Withdraw: FromCard;
  }
}

/** An example of a partner's service on the home tab. */
export const sampleRoutes: FeatureRoutes = {
  ServiceStack: {
    SampleCoin_Detail: withHeader(
      () => SampleCoinDetail,
      (props) => ({ title: tName(itemTitleOf(props)) }),
    ),
    SampleWallet_Detail: withHeader(
      () => SampleWalletDetail,
      () => ({ title: 'Wallet' }),
    ),
    SampleWallet_Deposit: withHeader(
      () => SampleWalletDeposit,
      () => ({ title: 'Deposit' }),
    ),
    SampleWallet_Withdraw: withHeader(
      () => SampleWalletWithdraw,
      () => ({ title: 'Withdraw' }),
    ),
  },
};
