import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { toTabsRoute, type FromMenu } from '@/screens/common/settingRoute';
import { titled } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    /** Of the item only the type is read. */
    Point_Detail: { item?: { type?: string } };
    PointExchangeHistory: FromMenu;
  }
}

/** What the member's points are, and what became of them. */
export const pointRoutes: FeatureRoutes = {
  ServiceStack: {
    Point_Detail: titled(getNotAvailable, 'Details of points earned', { hasHelp: true }),
  },
  SettingStack: {
    PointExchangeHistory: toTabsRoute(getNotAvailable, 'Point exchange history'),
  },
};
