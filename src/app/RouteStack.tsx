import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useMemo, type ComponentType } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { RouteDefinition, RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { getHeaderHeight } from '@/view/components/layoutHeights';

import { Permitted } from './frame/Permitted';
import { toOptions, toScreen } from './frame/toScreen';

interface Props {
  routes: RouteTable;
  screenOptions?: StackNavigationOptions;
}

const frame: StackNavigationOptions = {
  gestureEnabled: false,
  // A screen scrolls inside its frame. In browsers the page would otherwise grow with it.
  cardStyle: { flex: 1 },
};

/** A stack with the routes of a table. */
export const RouteStack = ({ routes, screenOptions }: Props) => {
  const Stack = useMemo(() => createStackNavigator<Record<string, object | undefined>>(), []);
  // Known, it isn't measured at each opening, which would draw the stack once more.
  const headerStyle = { height: getHeaderHeight(useSafeAreaInsets()) };
  return (
    <Stack.Navigator screenOptions={{ ...frame, headerStyle, ...screenOptions }}>
      {Object.entries(routes).map(([name, { getComponent, options, getId, needs }]) => (
        <Stack.Screen
          key={name}
          name={name}
          getId={getId && (({ params = {} }) => getId(params))}
          getComponent={() =>
            toScreen(getComponent() as ComponentType<ScreenProps>) as ComponentType
          }
          layout={needs && (({ children }) => <Permitted needs={needs}>{children}</Permitted>)}
          options={toOptions(options as RouteDefinition['options']) as () => StackNavigationOptions}
        />
      ))}
    </Stack.Navigator>
  );
};

/** A stack that isn't part of the start, so that nobody waits for its screens there. */
export const toLaterStack = (load: () => Promise<RouteTable>): RouteDefinition => {
  let stack: RouteDefinition | undefined;
  const definition: RouteDefinition = {
    getComponent: () => stack!.getComponent(),
    load: async () => {
      stack ??= toStack(await load());
      definition.routes = stack.routes;
    },
  };
  return definition;
};

/** A navigator with the routes of a table below it. */
export const toStack = (routes: RouteTable): RouteDefinition => {
  const Stack = () => <RouteStack routes={routes} />;
  return { getComponent: () => Stack, routes };
};
