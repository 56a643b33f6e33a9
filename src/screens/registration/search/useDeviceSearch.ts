import { useLayoutEffect, useState } from 'react';

import { useDeviceDialogs } from '@/screens/common/search/deviceDialogs';
import { useBluetooth } from '@/screens/common/search/useBluetooth';

import { createSearch, type SearchOptions } from './search';

export type { Next } from '@/screens/common/search/deviceDialogs';
export type { ScannedDevice, SearchOptions } from './search';

/**
 * Looks for a device as long as the member is on the screen, with the phone in hand. Coming back
 * looks anew; with `atPress` only `start` does.
 */
export const useSearch = (options: SearchOptions, { atPress = false } = {}) => {
  const dialogs = useDeviceDialogs(options);
  const [search] = useState(() => createSearch(dialogs, options));
  useLayoutEffect(() => search.update(options));
  const start = useBluetooth({
    dialogs,
    atPress,
    begin: search.start,
    end: search.stop,
    isBusy: search.isAsking,
  });
  return { start, setBar: search.setBar, endWith: search.endWith };
};

/** The search of a screen that only shows how far it has come. */
export const useDeviceSearch = (options: SearchOptions) => useSearch(options).setBar;
