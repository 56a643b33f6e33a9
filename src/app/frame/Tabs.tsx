import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';

import type { RouteTable } from '@/platform/navigation/routes';

import { TabBar } from './TabBar';

const Navigator = createBottomTabNavigator<Record<string, object | undefined>>();

/** The three tabs. Each renders when it is first opened. The app starts with the home tab. */
export const Tabs = ({ routes }: { routes: RouteTable }) => (
  <Navigator.Navigator
    initialRouteName="ServiceStack"
    backBehavior="initialRoute"
    screenOptions={{ headerShown: false }}
    tabBar={(props) => <TabBar {...props} />}
  >
    {Object.entries(routes).map(([name, { getComponent }]) => (
      <Navigator.Screen key={name} name={name} getComponent={getComponent as () => ComponentType} />
    ))}
  </Navigator.Navigator>
);
