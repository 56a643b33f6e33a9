import type { ImageCache } from './types';

/** Pages can't clear the browser's cache. */
export const imageCache = { clear: async () => {} } satisfies ImageCache;
