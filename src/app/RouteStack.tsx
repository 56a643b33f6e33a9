import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useMemo, type ComponentType } from 'react';

import type { RouteTable } from '@/platform/navigation/routes';

interface Props {
  routes: RouteTable;
  screenOptions?: StackNavigationOptions;
}

/** A screen scrolls inside its frame. In browsers the page would otherwise grow with it. */
const cardStyle = { flex: 1 };

/** A stack with the routes of a table. The first one is shown first. */
export const RouteStack = ({ routes, screenOptions }: Props) => {
  const Stack = useMemo(() => createStackNavigator<Record<string, object | undefined>>(), []);
  return (
    <Stack.Navigator screenOptions={{ gestureEnabled: false, cardStyle, ...screenOptions }}>
      {Object.entries(routes).map(([name, { component, options }]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component as ComponentType}
          options={options as StackNavigationOptions}
        />
      ))}
    </Stack.Navigator>
  );
};
