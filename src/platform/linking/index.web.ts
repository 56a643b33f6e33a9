import { levers } from '../levers.web';
import { isSafeAddress } from './guard';
import type { LinkOpener } from './types';

/** Addresses that only a phone can open, in the order in which they were asked for. */
export const openedOutside: string[] = [];

export const linkOpener = {
  canOpen: async (address) => /^https?:/.test(address),
  open: async (address) => {
    if (!isSafeAddress(address)) return;
    if (/^https?:/.test(address)) window.open(address, '_blank', 'noopener');
    else openedOutside.push(address);
  },
  openPhoneSettings: async () => void openedOutside.push('settings:'),
} satisfies LinkOpener;

export type LinkingLevers = { openedOutside: typeof openedOutside };

levers.linking = { openedOutside };
