import { useSelector } from 'react-redux';

import type { FeatureRoutes } from '@/platform/navigation/routes';
import { withTabHeader } from '@/screens/common/tabRoute';
import { core } from '@/store/core';
import { t } from '@/translations';
import { RefreshButton } from '@/view/components/uiComponents';

import { Service } from './Service';
import type { ArrivalParams } from './useFirmwareCheck';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Service: ArrivalParams;
  }
}

/** The title of a shared home is its name. */
const useHomeHeader = () => {
  const { sharedSiteType, name = '' } = useSelector(core.selectors.site.getSelectedSite);
  return {
    title: sharedSiteType === 'owner' ? t('Home') : name,
    right: <RefreshButton testID="service_refresh_button" />,
  };
};

/** The home tab. */
export const homeRoutes: FeatureRoutes = {
  ServiceStack: { Service: withTabHeader(() => Service, useHomeHeader) },
};
