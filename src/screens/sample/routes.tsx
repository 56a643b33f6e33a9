import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { tName } from '@/translations';
import { itemTitleOf, withHeader } from '@/view/components/route';

/** The home card that led here. */
interface FromCard {
  type?: string;
  item?: { title?: string };
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    SampleCoin_Detail: FromCard;
    SampleWallet_Detail: FromCard;
    SampleWallet_Deposit: FromCard;
    SampleWallet_Withdraw: FromCard;
  }
}

/** How a partner's service plugs into the home tab. */
export const sampleRoutes: FeatureRoutes = {
  ServiceStack: {
    SampleCoin_Detail: withHeader(getNotAvailable, (props) => ({
      title: tName(itemTitleOf(props)),
    })),
    SampleWallet_Detail: withHeader(getNotAvailable, () => ({ title: 'Wallet' })),
    SampleWallet_Deposit: withHeader(getNotAvailable, () => ({ title: 'Deposit' })),
    SampleWallet_Withdraw: withHeader(getNotAvailable, () => ({ title: 'Withdraw' })),
  },
};
