import { readWithRetry } from './readWithRetry';
import type { SecureStorage } from './types';

// A browser has no safer place of its own; the web build is for development only.
const PREFIX = 'secure:';

export const secureStorage = {
  getItem: (key) => readWithRetry(async () => localStorage.getItem(PREFIX + key)),
  setItem: async (key, value) => localStorage.setItem(PREFIX + key, value),
  removeItem: async (key) => localStorage.removeItem(PREFIX + key),
} satisfies SecureStorage;
