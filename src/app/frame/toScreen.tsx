import { NavigationProvider } from '@react-navigation/native';
import { Activity, useMemo, useState, type ComponentProps, type ComponentType } from 'react';

import { isResting, useIsResting } from '@/platform/navigation/resting';
import type { ScreenProps } from '@/platform/navigation/routes';

import { LaidOut } from './LaidOut';
import { useLasting } from './useLasting';

const screens = new WeakMap<ComponentType<ScreenProps>, ComponentType<ScreenProps>>();

/**
 * A screen that rests is drawn when nothing else is to be done, and does nothing by itself: it asks
 * for no data and hears of no changes.
 */
export const toScreen = (Component: ComponentType<ScreenProps>) => {
  const known = screens.get(Component);
  if (known) return known;
  const Screen = (props: ScreenProps) => {
    const { key } = props.route;
    const [wasAhead] = useState(() => isResting(key));
    const lasting = useLasting(props);
    const { navigation, route } = wasAhead ? lasting : props;
    // With `memo`, the screen's effect events would keep what they saw first.
    const content = useMemo(
      () => <Component navigation={navigation} route={route} />,
      [navigation, route],
    );
    const around = { navigation, route } as unknown as ComponentProps<typeof NavigationProvider>;
    const mode = useIsResting(key) ? 'hidden' : 'visible';
    return wasAhead ? (
      <LaidOut>
        <Activity mode={mode}>
          <NavigationProvider {...around}>{content}</NavigationProvider>
        </Activity>
      </LaidOut>
    ) : (
      content
    );
  };
  screens.set(Component, Screen);
  return Screen;
};
