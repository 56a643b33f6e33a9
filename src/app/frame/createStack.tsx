import {
  createNavigatorFactory,
  StackRouter,
  useLocale,
  useNavigationBuilder,
  type ParamListBase,
  type StackNavigationState,
} from '@react-navigation/native';
import { StackView, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentProps, ComponentType, ReactNode } from 'react';

interface NavigatorProps {
  screenOptions?: StackNavigationOptions;
  children: ReactNode;
}

interface ScreenProps {
  name: string;
  getComponent: () => ComponentType;
  options?: StackNavigationOptions;
}

type View = ComponentProps<typeof StackView>;

const drawnAhead = new WeakMap<object, ReturnType<View['describe']>>();

/**
 * The library's stack draws every screen that is prepared anew with each change. This one leaves them
 * as they are until they open.
 */
const StackNavigator = (props: NavigatorProps) => {
  const { direction } = useLocale();
  const { state, descriptors, describe, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    object,
    Record<string, never>,
    StackNavigationOptions,
    object
  >(StackRouter, props);
  const describeOnce = (route: Parameters<typeof describe>[0], isAhead: boolean) => {
    const known = isAhead && drawnAhead.get(route);
    if (known) return known;
    const descriptor = describe(route, isAhead) as unknown as ReturnType<View['describe']>;
    if (isAhead) drawnAhead.set(route, descriptor);
    return descriptor;
  };
  const view = { state, descriptors, navigation, direction, describe: describeOnce };
  return render(<StackView {...(view as unknown as View)} />);
};

export const createStack = () =>
  createNavigatorFactory(StackNavigator)() as unknown as {
    Navigator: ComponentType<NavigatorProps>;
    Screen: ComponentType<ScreenProps>;
  };
