import type { Pictures } from './types';

/** A browser's copies are its own. */
export const pictures = { forget: async () => {} } satisfies Pictures;
