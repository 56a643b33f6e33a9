import type { RemoteRecord } from '@/api/remocon';
import type { FeatureRoutes } from '@/platform/navigation/routes';
import { lazyScreen } from '@/screens/common/lazyScreen';
import { t, tName } from '@/translations';
import { withHeader } from '@/view/components/route';

import { backToGuide, RemoconSignIn } from './RemoconSignIn';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    ServiceStack_RemoconSetting: {
      /** A remote, or the initial values of a new one, with its category's texts. */
      remocon?: Partial<RemoteRecord> & { title?: string; desc?: string; icon?: string };
      mode?: string;
      fromService?: boolean;
    };
    /** `isFromGuide`: opened from the guide, which stays open. */
    RemoconSignIn: { category?: { id?: string }; isFromGuide?: boolean; isFromPad?: boolean };
  }
}

const RemoconSetting = lazyScreen(async () => (await import('./withCodes')).RemoconSetting);

const toTitle = (kind?: string) =>
  t('Home appliance remote controller setting') + (kind ? `(${tName(kind)})` : '');

/** The settings of remotes, and the sign-in for them. */
export const remoconRoutes: FeatureRoutes = {
  ServiceStack: {
    ServiceStack_RemoconSetting: withHeader(
      () => RemoconSetting,
      ({ route }) => ({
        title: toTitle(route.params?.remocon?.title),
      }),
    ),
    RemoconSignIn: withHeader(
      () => RemoconSignIn,
      ({ route: { key, params } }) => ({
        title: t('Home appliance remote controller login'),
        backPress: params?.isFromGuide ? () => backToGuide(key) : undefined,
      }),
    ),
  },
};
