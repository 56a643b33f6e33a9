import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, configure, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { PortalHost } from '@/view/components/Portal';
import { Provider } from 'react-redux';

import type { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { until } from '@/store/testing/signedIn';
import { CardGrid } from '@/view/components/CardGrid';

import { Service } from './Service';

// A busy machine is slow, not wrong.
configure({ asyncUtilTimeout: 20_000 });

type Store = ReturnType<typeof createAppStore>['store'];

/** A stack without its looks, which need a phone. */
const PlainStack = ({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return (
    <NavigationContent>
      {state.routes.map(({ key }) => descriptors[key]!.render())}
    </NavigationContent>
  );
};
const Stack = createNavigatorFactory(PlainStack)();
const Other = () => null;

/** The home tab with another screen to go to. It settles when the first refresh has ended. */
export const openHome = async (store: Store) => {
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  store.dispatch(domain.actions.ui.saveCurrentScreen('Service'));
  // Headers get their handlers as parameters, which no state of this app is restored from.
  jest.spyOn(console, 'warn').mockImplementation();
  // Flows go on by themselves after a test has seen what it waits for.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  render(
    <Provider store={store}>
      <PortalHost>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Service" component={Service as ComponentType} />
            <Stack.Screen name="Other" component={Other} />
          </Stack.Navigator>
        </NavigationContainer>
      </PortalHost>
    </Provider>,
  );
  const grid = screen.UNSAFE_getByType(CardGrid).find(({ props }) => !!props.onLayout);
  fireEvent(grid, 'layout', { nativeEvent: { layout: { width: 360, height: 600 } } });
  /** Runs something, and waits until the home has been refreshed after it. */
  const refreshed = (run: () => unknown = () => {}) =>
    act(async () => {
      await run();
      await until(() => !domain.selectors.ui.getMainStatus(store.getState()).request);
    });
  await refreshed();
  return { navigation, refreshed };
};
