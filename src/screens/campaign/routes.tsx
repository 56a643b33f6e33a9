import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { textOf, withHeader } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Campaign_Detail: { header?: string; campaignId?: string };
  }
}

/** What the utility invites its customers to. */
export const campaignRoutes: FeatureRoutes = {
  ServiceStack: {
    Campaign_Detail: withHeader(getNotAvailable, (props) => ({ title: textOf(props, 'header') })),
  },
};
