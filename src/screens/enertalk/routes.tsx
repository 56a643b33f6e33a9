import type { FeatureRoutes } from '@/platform/navigation/routes';
import { toServiceDetail } from '@/screens/common/serviceDetailRoute';
import { titled } from '@/view/components/route';

import { ComparisonDetail } from './comparison/ComparisonDetail';
import type { EnertalkItem } from './EnertalkCard';
import { EnertalkDetail } from './EnertalkDetail';
import { Goal } from './goal/Goal';
import { GoalSetting } from './goal/GoalSetting';

/** The id of the home, and of one of its appliances, at the meter's service. */
interface Metered {
  siteId: string;
  tagId?: string;
  title?: string;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Enertalk_Detail: { type?: string; item?: Partial<EnertalkItem> };
    Enertalk_Goal: Metered;
    Enertalk_GoalSetting: Metered;
    Enertalk_ComparisonDetail: { siteId: string };
  }
}

/** The home's electricity usage, and the goals for it. */
export const enertalkRoutes: FeatureRoutes = {
  ServiceStack: {
    Enertalk_Detail: toServiceDetail(() => EnertalkDetail, 'enertalk'),
    Enertalk_Goal: titled(() => Goal, 'Goal setting'),
    Enertalk_GoalSetting: titled(() => GoalSetting, 'Goal setting'),
    Enertalk_ComparisonDetail: titled(() => ComparisonDetail, 'Detail'),
  },
};
