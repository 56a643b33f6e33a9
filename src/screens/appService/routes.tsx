import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withBackToTabs, type FromMenu } from '@/screens/common/settingRoute';
import { titled } from '@/view/components/route';

import { SwitchingContract } from './contract/SwitchingContract';
import { MaintenancePage } from './MaintenancePage';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Maintenance: NoParams;
    SwitchingContract: FromMenu;
  }
}

/** The utility's own services: contracts, bills and use. */
export const appServiceRoutes: FeatureRoutes = {
  ServiceStack: {
    Maintenance: titled(() => MaintenancePage, 'under_maintenance'),
  },
  SettingStack: {
    SwitchingContract: withBackToTabs(
      () => SwitchingContract,
      'Contract information display switching',
      true,
    ),
  },
};
