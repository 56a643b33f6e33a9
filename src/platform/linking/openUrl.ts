import { DOUBLE_TAP } from '@/config/constants';

import { linkOpener } from '.';

let justOpened: string | undefined;

/**
 * Opens an address outside the app, and a double tap opens it once. Nothing happens when the phone
 * can't.
 */
export const openUrl = async (address: string | null | undefined): Promise<void> => {
  if (!address || address === justOpened) return;
  justOpened = address;
  // A slow phone hears of the second tap late, but still before this.
  setTimeout(() => {
    justOpened = undefined;
  }, DOUBLE_TAP);
  try {
    await linkOpener.open(address);
  } catch {
    // The member stays where they are.
  }
};
