import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { titled } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    /** Of the item only the type is read. */
    Point_Detail: { item?: { type?: string } };
  }
}

/** What the member's points are. */
export const pointRoutes: FeatureRoutes = {
  ServiceStack: {
    Point_Detail: titled(getNotAvailable, 'Details of points earned', { hasHelp: true }),
  },
};
