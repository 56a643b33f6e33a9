import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withTabHeader } from '@/screens/common/tabRoute';
import { t } from '@/translations';

import { MessageScreen } from './MessageScreen';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Message: NoParams;
  }
}

/** What has happened at home, and what the utility writes. */
export const messageRoutes: FeatureRoutes = {
  MessageStack: {
    Message: withTabHeader(
      () => MessageScreen,
      () => ({ title: t('Message') }),
    ),
  },
};
