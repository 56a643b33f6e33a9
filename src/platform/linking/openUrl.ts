import { linkOpener } from '.';

/** Opens an address outside the app. Nothing happens when the phone can't. */
export const openUrl = async (address: string | null | undefined): Promise<void> => {
  try {
    if (address) await linkOpener.open(address);
  } catch {
    // The member stays where they are.
  }
};
