import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { toServiceDetail, type FromServiceCard } from '@/screens/common/serviceDetailRoute';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Noritz_Detail: FromServiceCard;
    Purpose_Detail: FromServiceCard;
    SonyMFL_Detail: FromServiceCard;
  }
}

/** Water heaters, warm floors and lights, run from anywhere. */
export const applianceRoutes: FeatureRoutes = {
  ServiceStack: {
    Noritz_Detail: toServiceDetail(getNotAvailable, 'Noritz'),
    Purpose_Detail: toServiceDetail(getNotAvailable, 'Purpose'),
    SonyMFL_Detail: toServiceDetail(getNotAvailable, 'SonyMFL'),
  },
};
