import { useLayoutEffect, useState } from 'react';

import { useAsk } from '@/view/screen/useAsk';

import { createSearch, type SearchOptions } from './search';
import { useStay } from '@/view/screen/useStay';

export type { Next } from './deviceDialogs';
export type { ScannedDevice, SearchOptions } from './search';

/**
 * Looks for a device as long as the member is on the screen, with the phone in hand. Coming back
 * looks anew.
 */
export const useSearch = (options: SearchOptions) => {
  const ask = useAsk();
  const [search] = useState(() => createSearch(ask, options));
  useLayoutEffect(() => search.update(options));

  useStay(search.start, search.stop);
  return search;
};

/** The search of a screen that only shows how far it has come. */
export const useDeviceSearch = (options: SearchOptions) => useSearch(options).setBar;
