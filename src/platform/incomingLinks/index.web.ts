import { bench } from '../bench.web';
import type { IncomingLinks } from './types';

const listeners = new Set<(address: string) => void>();

/** Nothing opens a page by the app's scheme, but a test can. */
export const incomingLinks = {
  addListener: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
} satisfies IncomingLinks;

const incomingLinksBench = {
  open: (address: string) => listeners.forEach((listener) => listener(address)),
};

export type IncomingLinksBench = typeof incomingLinksBench;

bench.incomingLinks = incomingLinksBench;
