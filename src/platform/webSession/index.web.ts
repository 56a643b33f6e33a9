import type { WebSession } from './types';

/** A browser keeps the sites' cookies to itself. */
export const webSession = { end: async () => {} } satisfies WebSession;
