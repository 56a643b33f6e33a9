import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useMemo, type ComponentType } from 'react';

import type { RouteTable } from '@/platform/navigation/routes';

import { TabBar } from './TabBar';

const Navigator = createBottomTabNavigator<Record<string, object | undefined>>();

/**
 * A tab that is drawn before anybody presses it leaves way to whatever the member does meanwhile.
 */
const toTab = (Component: ComponentType) => {
  const Tab = (props: object) => {
    const isFocused = useIsFocused();
    const isDrawn = useDeferredValue(true, isFocused);
    // Coming and going draws nothing anew.
    const content = useMemo(() => <Component {...props} />, [props]);
    return isFocused || isDrawn ? content : null;
  };
  return Tab;
};

const tabs: Record<string, ComponentType> = {};

/** The three tabs. The app starts on the home tab, in the middle. */
export const Tabs = ({ routes }: { routes: RouteTable }) => (
  <Navigator.Navigator
    initialRouteName="ServiceStack"
    backBehavior="initialRoute"
    screenOptions={{ headerShown: false }}
    tabBar={(props) => <TabBar {...props} />}
  >
    {Object.entries(routes).map(([name, { getComponent }]) => (
      <Navigator.Screen
        key={name}
        name={name}
        getComponent={() => (tabs[name] ??= toTab(getComponent() as ComponentType))}
      />
    ))}
  </Navigator.Navigator>
);
