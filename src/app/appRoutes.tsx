import { DrawerActions } from '@react-navigation/native';

import type { RouteDefinition, RouteTable } from '@/platform/navigation/routes';
import { appServiceRoutes } from '@/screens/appService/routes';
import { UpdateAppDialogHost } from '@/screens/common/appDialogs/UpdateAppDialog';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { debugRoutes } from '@/screens/debug/routes';
import { settingRoutes } from '@/screens/menu/routes';
import { serviceStackRoutes } from '@/screens/service/routes';
import { drTypeStr } from '@/store/energyservice/features';
import { t } from '@/translations';
import { ecoChallengeKey } from '@/translations/families';
import { TabHeader } from '@/view/components/headers';
import { withHeader } from '@/view/components/route';

import { Drawer } from './frame/Drawer';
import { Tabs } from './frame/Tabs';
import { toStack } from './RouteStack';

/** The first screen of a tab whose feature comes later. News of the app shows over every tab. */
const LaterTab = () => (
  <>
    <NotAvailable />
    <UpdateAppDialogHost />
  </>
);

const withTabHeader = (toTitle: () => string): RouteDefinition => ({
  getComponent: () => LaterTab,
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
  DrTutorial: withHeader(getNotAvailable, () => ({ title: toChallengeTitle() })),
};

const messageRoutes: RouteTable = { Message: withTabHeader(() => t('Message')) };

const tabRoutes: RouteTable = {
  DRStack: toStack(challengeRoutes),
  ServiceStack: toStack({ ...serviceStackRoutes, ...appServiceRoutes }),
  MessageStack: toStack(messageRoutes),
};

const MainTab = () => <Tabs routes={tabRoutes} />;

const drawerRoutes: RouteTable = {
  MainTab: { getComponent: () => MainTab, routes: tabRoutes },
  SettingStack: toStack(settingRoutes),
  DebugStack: toStack(debugRoutes),
};

const Main = () => <Drawer routes={drawerRoutes} />;

/** What a signed-in member finds: the tabs, the settings, and all that opens from them. */
export const appRoutes: RouteTable = {
  Main: { getComponent: () => Main, routes: drawerRoutes, options: { headerShown: false } },
};
