import { bench } from '../bench.web';
import { toIncomingLinks } from './toIncomingLinks';

const listeners = new Set<(address: string) => void>();

/** Nothing opens a page by the app's scheme, but a test can. */
export const incomingLinks = toIncomingLinks({
  getFirst: async () => bench.firstLink ?? null,
  listen: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
});

const incomingLinksBench = {
  open: (address: string) => listeners.forEach((listener) => listener(address)),
};

export type IncomingLinksBench = typeof incomingLinksBench;

bench.incomingLinks = incomingLinksBench;
