import type { FeatureRoutes } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { t, tName } from '@/translations';
import { titled, withHeader } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    ServiceStack_RemoconSetting: {
      remocon?: { title?: string };
      mode?: string;
      fromService?: boolean;
    };
    RemoconSignIn: { category?: { id: string } };
  }
}

/** The remote controls in the phone. */
export const remoconRoutes: FeatureRoutes = {
  ServiceStack: {
    ServiceStack_RemoconSetting: withHeader(getNotAvailable, ({ route }) => ({
      title: `${t('Home appliance remote controller setting')}(${tName(route.params?.remocon?.title)})`,
    })),
    RemoconSignIn: titled(getNotAvailable, 'Home appliance remote controller setting'),
  },
};
