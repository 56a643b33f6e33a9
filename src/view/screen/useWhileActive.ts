import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';
import { useScreenFocus } from './useScreenFocus';

/**
 * Tells when the member is on the screen with the phone in hand, and when no longer. `isReturn`: the
 * phone was put away meanwhile (`isPause`), or the system has asked something.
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
