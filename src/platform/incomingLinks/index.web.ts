import { levers } from '../levers.web';
import { toIncomingLinks } from './toIncomingLinks';

const listeners = new Set<(address: string) => void>();

/** Browsers open no links with the app's scheme, but tests can simulate them. */
export const incomingLinks = toIncomingLinks({
  getFirst: async () => levers.firstLink ?? null,
  listen: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
});

const incomingLinksLevers = {
  open: (address: string) => listeners.forEach((listener) => listener(address)),
};

export type IncomingLinksLevers = typeof incomingLinksLevers;

levers.incomingLinks = incomingLinksLevers;
