import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type ParamListBase,
  type StackNavigationState,
} from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import type { RouteTable } from '@/platform/navigation/routes';

interface NavigatorProps {
  initialRouteName: string;
  children: ReactNode;
}

/**
 * A navigator that shows one route, without a header. A route that was preloaded is rendered
 * invisibly behind it, so that it can appear at once.
 */
const SwitchNavigator = (props: NavigatorProps) => {
  const { state, descriptors, describe, render } = useNavigationBuilder(StackRouter, props);
  const { routes, preloadedRoutes } = state as StackNavigationState<ParamListBase>;
  const shown = routes.at(-1)!;
  const waiting = preloadedRoutes.filter(({ key }) => key !== shown.key);
  return render(
    <>
      {[...waiting, shown].map((route) => {
        const descriptor = descriptors[route.key] ?? describe(route as never, true);
        return (
          <View
            key={route.key}
            style={[StyleSheet.absoluteFill, route !== shown && styles.waiting]}
            aria-hidden={route !== shown}
          >
            {descriptor.render()}
          </View>
        );
      })}
    </>,
  );
};

const { Navigator, Screen } = createNavigatorFactory(SwitchNavigator)() as {
  Navigator: ComponentType<NavigatorProps>;
  Screen: ComponentType<{ name: string; getComponent: () => ComponentType }>;
};

/** The navigator at the root of all screens. One of its routes shows at a time. */
export const RootSwitch = ({ routes, first }: { routes: RouteTable; first: string }) => (
  <Navigator initialRouteName={first}>
    {Object.entries(routes).map(([name, { getComponent }]) => (
      <Screen key={name} name={name} getComponent={getComponent as () => ComponentType} />
    ))}
  </Navigator>
);

const styles = StyleSheet.create({
  waiting: Platform.select<object>({
    // In browsers, hidden elements can't get the keyboard focus either.
    web: { visibility: 'hidden' },
    default: { opacity: 0, pointerEvents: 'none' },
  }),
});
