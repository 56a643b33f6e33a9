import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { toServiceDetail, type FromServiceCard } from '@/screens/common/serviceDetailRoute';

import type { ApplianceItem } from './ApplianceCard';
import { NoritzDetail, PurposeDetail } from './heaterDetails';

interface FromHeaterCard {
  type?: string;
  item?: Partial<ApplianceItem>;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Noritz_Detail: FromHeaterCard;
    Purpose_Detail: FromHeaterCard;
    SonyMFL_Detail: FromServiceCard;
  }
}

/** Water heaters, warm floors and lights, run from anywhere. */
export const applianceRoutes: FeatureRoutes = {
  ServiceStack: {
    Noritz_Detail: toServiceDetail(() => NoritzDetail, 'Noritz'),
    Purpose_Detail: toServiceDetail(() => PurposeDetail, 'Purpose'),
    SonyMFL_Detail: toServiceDetail(getNotAvailable, 'SonyMFL'),
  },
};
