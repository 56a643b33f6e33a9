import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withTabHeader } from '@/screens/common/tabRoute';
import { t } from '@/translations';

import { MessageScreen } from './MessageScreen';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Message: NoParams;
  }
}

/** The messages tab. */
export const messageRoutes: FeatureRoutes = {
  MessageStack: {
    Message: withTabHeader(
      () => MessageScreen,
      () => ({ title: t('Message') }),
    ),
  },
};
