import { DrawerActions } from '@react-navigation/native';

import type { RouteDefinition, RouteTable } from '@/platform/navigation/routes';
import { appServiceRoutes } from '@/screens/appService/routes';
import { UpdateAppDialogHost } from '@/screens/common/appDialogs/UpdateAppDialog';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { debugRoutes } from '@/screens/debug/routes';
import { settingRoutes } from '@/screens/menu/routes';
import { serviceStackRoutes } from '@/screens/service/routes';
import { signInRoutes } from '@/screens/signIn/routes';
import { AppLoader } from '@/screens/start/AppLoader';
import { Authenticator } from '@/screens/start/Authenticator';
import { drTypeStr } from '@/store/energyservice/features';
import { t } from '@/translations';
import { ecoChallengeKey } from '@/translations/families';
import { TabHeader } from '@/view/components/headers';
import { withHeader } from '@/view/components/route';

import { Drawer } from './frame/Drawer';
import { Tabs } from './frame/Tabs';
import { RouteStack } from './RouteStack';

/** A navigator with the routes of a table below it. */
const toStack = (routes: RouteTable) => {
  const Stack = () => <RouteStack routes={routes} />;
  return { component: Stack, routes };
};

/** The first screen of a tab whose feature comes later. News of the app shows over every tab. */
const LaterTab = () => (
  <>
    <NotAvailable />
    <UpdateAppDialogHost />
  </>
);

const withTabHeader = (toTitle: () => string): RouteDefinition => ({
  component: LaterTab,
  options: ({ navigation }) => ({
    header: () => (
      <TabHeader
        title={toTitle()}
        onMenuPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      />
    ),
  }),
});

const toChallengeTitle = () => t(ecoChallengeKey(drTypeStr));

const challengeRoutes: RouteTable = {
  DR: withTabHeader(toChallengeTitle),
  DrTutorial: withHeader(NotAvailable, () => ({ title: toChallengeTitle() })),
};

const messageRoutes: RouteTable = { Message: withTabHeader(() => t('Message')) };

const tabRoutes: RouteTable = {
  DRStack: toStack(challengeRoutes),
  ServiceStack: toStack({ ...serviceStackRoutes, ...appServiceRoutes }),
  MessageStack: toStack(messageRoutes),
};

const drawerRoutes: RouteTable = {
  MainTab: { component: () => <Tabs routes={tabRoutes} />, routes: tabRoutes },
  SettingStack: toStack(settingRoutes),
  DebugStack: toStack(debugRoutes),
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
