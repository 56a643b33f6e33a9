import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';

/**
 * Tells whether this screen is focused: not behind another screen or tab, and not just rendered in
 * advance. Always true for components outside of all screens. With `isNeeded` false, focus changes
 * don't re-render the component: a screen has dozens of buttons.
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

  // A screen that was rendered in advance gets another navigation object when it opens. Functions
  // from its first render have to use that one, too.
  const latestIsFocused = useRef<() => boolean>(() => false);
  useEffect(() => {
    latestIsFocused.current = isFocused;
    return () => {
      latestIsFocused.current = () => false;
    };
  }, [isFocused]);

  /** Resolves when the screen is focused: at once, or after a return. Never after it unmounts. */
  const waitForFocus = useCallback(
    () =>
      new Promise<void>((resolve) => {
        if (latestIsFocused.current()) resolve();
        else waiting.current.add(resolve);
      }),
    [],
  );
  return { isScreenFocused, waitForFocus, getBlurCount };
};
