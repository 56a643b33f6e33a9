import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';

import { useScreenFocus } from './useScreenFocus';

/**
 * Calls `begin` when the screen gets the focus, and `end` when it loses the focus. Calls them with
 * true when only the app becomes active or inactive, for example behind a system dialog.
 */
export const useWhileActive = (
  begin: (isReturn: boolean) => unknown,
  end: (isPause: boolean) => unknown = () => {},
) => {
  const { isScreenFocused } = useScreenFocus();
  const onBegin = useEffectEvent(begin);
  const onEnd = useEffectEvent(end);
  useEffect(() => {
    if (!isScreenFocused) return;
    onBegin(false);
    let isActive = appState.getCurrent() === 'active';
    const stopListening = appState.addListener((state) => {
      const wasActive = isActive;
      isActive = state === 'active';
      if (isActive && !wasActive) onBegin(true);
      if (!isActive && wasActive) onEnd(true);
    });
    return () => {
      stopListening();
      onEnd(false);
    };
  }, [isScreenFocused]);
};
