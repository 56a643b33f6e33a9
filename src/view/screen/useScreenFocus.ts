import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';

/**
 * Whether the member is on this screen. Another screen above it, another tab, or being drawn ahead
 * of its time count as "no"; what stands outside of all screens is always there. Who needs it only
 * at times isn't drawn again in between: a screen has dozens of buttons.
 */
export const useScreenFocus = (isNeeded = true) => {
  const navigation = useContext(NavigationContext);
  const isFocused = useCallback(() => navigation?.isFocused() ?? true, [navigation]);
  const visits = useRef(0);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const onBlur = () => {
        visits.current += 1;
        onChange();
      };
      const stops = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onBlur),
      ];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  /** Another one as soon as the member has left the screen. */
  const getBlurCount = useCallback(() => visits.current, []);
  const getIsPresent = () => isNeeded && isFocused();
  const isScreenFocused = useSyncExternalStore(subscribe, getIsPresent, getIsPresent);

  const waiting = useRef(new Set<() => void>());
  useEffect(() => {
    const goOn = () => {
      const callers = [...waiting.current];
      waiting.current.clear();
      for (const caller of callers) caller();
    };
    if (isFocused()) goOn();
    return navigation?.addListener('focus', goOn);
  }, [navigation, isFocused]);

  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  /** Settles while the member is here: at once, after the return, or never when the screen is gone. */
  const waitForFocus = useCallback(
    () =>
      new Promise<void>((resolve) => {
        if (isMounted.current && isFocused()) resolve();
        else waiting.current.add(resolve);
      }),
    [isFocused],
  );
  return { isScreenFocused, waitForFocus, getBlurCount };
};
