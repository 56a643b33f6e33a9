import { useEffect, useLayoutEffect, useState } from 'react';

import { appState } from '@/platform/appState';
import { useAsk } from '@/view/screen/useAsk';
import { usePresence } from '@/view/screen/usePresence';

import { createSearch, type SearchOptions } from './search';

export type { Next, ScannedDevice, SearchOptions } from './search';

/**
 * Looks for a device as long as the member is on the screen, with the phone in hand. Coming back
 * looks anew.
 */
export const useDeviceSearch = (options: SearchOptions) => {
  const ask = useAsk();
  const { isPresent } = usePresence();
  const [search] = useState(() => createSearch(ask, options));
  useLayoutEffect(() => search.update(options));

  useEffect(() => {
    if (!isPresent) return;
    void search.start();
    let isActive = appState.getCurrent() === 'active';
    const stopListening = appState.addListener((state) => {
      const wasActive = isActive;
      isActive = state === 'active';
      // The member has just come back: no question of the system's then.
      if (isActive && !wasActive) void search.start(false);
      if (!isActive && wasActive) search.stop();
    });
    return () => {
      stopListening();
      search.stop();
    };
  }, [isPresent, search]);

  return search;
};
