import { useLayoutEffect, useState } from 'react';

import { useDeviceDialogs } from '@/screens/common/search/deviceDialogs';
import { useBluetooth } from '@/screens/common/search/useBluetooth';

import { createSearch, type SearchOptions } from './search';

export type { Next } from '@/screens/common/search/deviceDialogs';
export type { ScannedDevice, SearchOptions } from './search';

/**
 * Searches for a device while the screen is focused and the app in the foreground. Starts again on
 * each return; with `atPress`, only by `start`.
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
    isBusy: search.isDialogOpen,
  });
  return { start, setBar: search.setBar, endWith: search.endWith };
};

/** For screens that only show the progress. */
export const useDeviceSearch = (options: SearchOptions) => useSearch(options).setBar;
