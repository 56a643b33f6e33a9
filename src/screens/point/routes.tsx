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
    /** Only the item's type is used. */
    Point_Detail: { item?: { type?: string } };
  }
}

const PointDetail = (screen: ScreenProps<RouteParams['Point_Detail']>) =>
  createElement(toPointScreens(screen.route.params?.item?.type).Detail, screen);

/** The detail screen for points. */
export const pointRoutes: FeatureRoutes = {
  ServiceStack: {
    [toScreenKey(pointScreenNamespace, 'Detail')]: titled(
      () => PointDetail,
      'Details of points earned',
      { hasHelp: true },
    ),
  },
};
