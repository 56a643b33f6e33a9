import { useMemo, type ComponentType } from 'react';

import type { ScreenProps } from '@/platform/navigation/routes';

const screens = new WeakMap<ComponentType<ScreenProps>, ComponentType<ScreenProps>>();

/** A screen isn't drawn anew when the navigator around it is. */
export const toScreen = (Component: ComponentType<ScreenProps>) => {
  const known = screens.get(Component);
  if (known) return known;
  const Screen = ({ navigation, route }: ScreenProps) =>
    // With `memo`, the screen's effect events would keep what they saw first.
    useMemo(() => <Component navigation={navigation} route={route} />, [navigation, route]);
  screens.set(Component, Screen);
  return Screen;
};
