import { createElement } from 'react';

import {
  toScreenKey,
  type FeatureRoutes,
  type RouteParams,
  type ScreenProps,
} from '@/platform/navigation/routes';
import { titled } from '@/view/components/route';

import { pointScreenNamespace, toPointScreens } from './pointScreens';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    /** Of the item only the type is read. */
    Point_Detail: { item?: { type?: string } };
  }
}

const PointDetail = (screen: ScreenProps<RouteParams['Point_Detail']>) =>
  createElement(toPointScreens(screen.route.params?.item?.type).Detail, screen);

/** What the member's points are. */
export const pointRoutes: FeatureRoutes = {
  ServiceStack: {
    [toScreenKey(pointScreenNamespace, 'Detail')]: titled(
      () => PointDetail,
      'Details of points earned',
      { hasHelp: true },
    ),
  },
};
