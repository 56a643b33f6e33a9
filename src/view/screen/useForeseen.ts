import { useEffect, useEffectEvent } from 'react';

import { getActiveRoute, NavigationService } from '@/platform/navigation';
import type { RouteCall, ScreenProps } from '@/platform/navigation/routes';

/** By then the screen stands, and the member reads it. */
const SETTLED = 500;
/** The time between two screens belongs to whatever the member does. */
const PAUSE = 100;

/** Draws the screens that open from this one while the member reads it: they stand at once then. */
export const useForeseen = (
  { navigation, route }: ScreenProps,
  toCalls: () => RouteCall[],
  by: unknown,
) => {
  const foresee = useEffectEvent(() => NavigationService.foresee(toCalls()));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let isSeen = false;
    const step = () => {
      if (isSeen && foresee()) return;
      timer = setTimeout(step, isSeen ? PAUSE : SETTLED);
      // Behind the loader, the home has the focus before anybody sees it.
      isSeen ||= getActiveRoute(NavigationService.getRootState())?.key === route.key;
    };
    const begin = () => {
      clearTimeout(timer);
      timer = setTimeout(step, SETTLED);
    };
    if (navigation.isFocused()) begin();
    const stops = [
      navigation.addListener('focus', begin),
      navigation.addListener('blur', () => clearTimeout(timer)),
      () => clearTimeout(timer),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation, route.key, by]);
};
