import type { ImageCache } from './types';

/** A browser's copies are its own. */
export const imageCache = { clear: async () => {} } satisfies ImageCache;
