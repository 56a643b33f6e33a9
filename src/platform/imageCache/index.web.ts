import type { ImageCache } from './types';

/** Does nothing: pages can't clear the browser's cache. */
export const imageCache = { clear: async () => {} } satisfies ImageCache;
