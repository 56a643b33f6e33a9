import type { FeatureRoutes } from '@/platform/navigation/routes';
import { textOf, withHeader } from '@/view/components/route';

import { CampaignDetail } from './CampaignDetail';
import type { CampaignItem } from './useCampaign';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Campaign_Detail: { header?: string; item?: CampaignItem };
  }
}

/** The utility's campaigns. */
export const campaignRoutes: FeatureRoutes = {
  ServiceStack: {
    Campaign_Detail: {
      ...withHeader(
        () => CampaignDetail,
        (props) => ({ title: textOf(props, 'header') }),
      ),
      getId: ({ item }) => item?.hash,
    },
  },
};
