import type { RouteTable } from '@/platform/navigation/routes';
import { appServiceRoutes } from '@/screens/appService/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { settingRoutes } from '@/screens/menu/routes';
import { serviceStackRoutes } from '@/screens/service/routes';
import { signInRoutes } from '@/screens/signIn/routes';
import { AppLoader } from '@/screens/start/AppLoader';
import { Authenticator } from '@/screens/start/Authenticator';
import { t } from '@/translations';
import { ecoChallengeKey } from '@/translations/families';
import { withHeader } from '@/view/components/route';

import { Drawer } from './frame/Drawer';
import { Tabs } from './frame/Tabs';
import { RouteStack } from './RouteStack';

/** A navigator with the routes of a table below it. */
const toStack = (routes: RouteTable) => {
  const Stack = () => <RouteStack routes={routes} />;
  return { component: Stack, routes };
};

const challengeRoutes: RouteTable = {
  DR: withHeader(NotAvailable, () => ({
    title: t(ecoChallengeKey('posi')),
    visibleBackPress: false,
  })),
};

const messageRoutes: RouteTable = {
  Message: withHeader(NotAvailable, () => ({ title: t('Message'), visibleBackPress: false })),
};

const tabRoutes: RouteTable = {
  DRStack: toStack(challengeRoutes),
  ServiceStack: toStack({ ...serviceStackRoutes, ...appServiceRoutes }),
  MessageStack: toStack(messageRoutes),
};

const drawerRoutes: RouteTable = {
  MainTab: { component: () => <Tabs routes={tabRoutes} />, routes: tabRoutes },
  SettingStack: toStack(settingRoutes),
};

const appRoutes: RouteTable = {
  Main: {
    component: () => <Drawer routes={drawerRoutes} />,
    routes: drawerRoutes,
    options: { headerShown: false },
  },
};

/** Every route of the app. The root is a switch: it shows one of these at a time. */
export const rootRoutes: RouteTable = {
  Authenticator: { component: Authenticator },
  AppLoader: { component: AppLoader },
  Initial: toStack(signInRoutes),
  App: toStack(appRoutes),
};
