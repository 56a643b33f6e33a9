import type { FeatureRoutes } from '@/platform/navigation/routes';
import { t, tName } from '@/translations';
import { textOf, withHeader } from '@/view/components/route';

import { EditExternalServiceSetting } from './EditExternalServiceSetting';
import { ExternalSignIn } from './ExternalSignIn';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    ServiceStack_ExternalSignIn: {
      serviceId?: string;
      serviceName?: string;
      title?: string;
      /** Renews the link that is there. */
      reSignIn?: boolean;
    };
    EditExternalServiceSetting: { serviceId: string };
  }
}

/** The home's links to services of others. */
export const externalServiceRoutes: FeatureRoutes = {
  ServiceStack: {
    ServiceStack_ExternalSignIn: withHeader(
      () => ExternalSignIn,
      (props) => ({
        title:
          tName(textOf(props, 'title')) ||
          t('External service sign in', { serviceName: textOf(props, 'serviceName') }),
      }),
    ),
  },
  SettingStack: {
    EditExternalServiceSetting: withHeader(
      () => EditExternalServiceSetting,
      (props) => ({ title: tName(textOf(props, 'serviceId')) }),
    ),
  },
};
