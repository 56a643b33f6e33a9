import type { FeatureRoutes } from '@/platform/navigation/routes';
import { titled } from '@/view/components/route';

import { PaypayPointDetail } from './PaypayPointDetail';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    /** Of the item only the type is read. */
    Point_Detail: { item?: { type?: string } };
  }
}

/** What the member's points are. */
export const pointRoutes: FeatureRoutes = {
  ServiceStack: {
    Point_Detail: titled(() => PaypayPointDetail, 'Details of points earned', { hasHelp: true }),
  },
};
