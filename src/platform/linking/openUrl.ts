import { DOUBLE_TAP } from '@/config/constants';

import { linkOpener } from '.';

let justOpened: string | undefined;

/**
 * Opens an address outside the app, once for a double tap. Does nothing if the phone can't open it.
 */
export const openUrl = async (address: string | null | undefined): Promise<void> => {
  if (!address || address === justOpened) return;
  justOpened = address;
  // On a slow phone, the second tap arrives late, but still before this timer ends.
  setTimeout(() => {
    justOpened = undefined;
  }, DOUBLE_TAP);
  try {
    await linkOpener.open(address);
  } catch {
    // The member stays where they are.
  }
};
