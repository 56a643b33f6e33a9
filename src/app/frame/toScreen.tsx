import { Activity, useMemo, type ComponentType } from 'react';

import { useIsResting } from '@/platform/navigation/resting';
import type { ScreenProps } from '@/platform/navigation/routes';

const screens = new WeakMap<ComponentType<ScreenProps>, ComponentType<ScreenProps>>();

/**
 * A screen that rests is drawn when nothing else is to be done, and does nothing by itself: it asks
 * for no data and hears of no changes.
 */
export const toScreen = (Component: ComponentType<ScreenProps>) => {
  const known = screens.get(Component);
  if (known) return known;
  const Screen = (props: ScreenProps) => {
    // With `memo`, the screen's effect events would keep what they saw first.
    const content = useMemo(() => <Component {...props} />, [props]);
    return (
      <Activity mode={useIsResting(props.route.key) ? 'hidden' : 'visible'}>{content}</Activity>
    );
  };
  screens.set(Component, Screen);
  return Screen;
};
