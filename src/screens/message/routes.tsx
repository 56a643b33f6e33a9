import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { LaterTab } from '@/screens/common/LaterTab';
import { withTabHeader } from '@/screens/common/tabRoute';
import { t } from '@/translations';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Message: NoParams;
  }
}

/** What has happened at home, and what the utility writes. */
export const messageRoutes: FeatureRoutes = {
  MessageStack: {
    Message: withTabHeader(
      () => LaterTab,
      () => ({ title: t('Message') }),
    ),
  },
};
