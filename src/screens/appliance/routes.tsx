import type { FeatureRoutes } from '@/platform/navigation/routes';
import { toServiceDetail } from '@/screens/common/serviceDetailRoute';

import type { ApplianceItem } from './ApplianceCard';
import { NoritzDetail, PurposeDetail } from './heaterDetails';
import { SonyMflDetail } from './light/SonyMflDetail';

interface FromApplianceCard {
  type?: string;
  item?: Partial<ApplianceItem>;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Noritz_Detail: FromApplianceCard;
    Purpose_Detail: FromApplianceCard;
    SonyMFL_Detail: FromApplianceCard & { item?: { deviceId?: string } };
  }
}

/** Water heaters, floor heating and lights that members control remotely. */
export const applianceRoutes: FeatureRoutes = {
  ServiceStack: {
    Noritz_Detail: toServiceDetail(() => NoritzDetail, 'Noritz'),
    Purpose_Detail: toServiceDetail(() => PurposeDetail, 'Purpose'),
    SonyMFL_Detail: toServiceDetail(() => SonyMflDetail, 'SonyMFL'),
  },
};
