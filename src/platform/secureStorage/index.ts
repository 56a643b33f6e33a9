import * as SecureStore from 'expo-secure-store';

import type { SecureStorage } from './types';

/** The phone's store takes letters, digits, points, lines and underscores only. */
const toName = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);

export const secureStorage = {
  getItem: (key) => SecureStore.getItemAsync(toName(key)),
  setItem: (key, value) => SecureStore.setItemAsync(toName(key), value),
  removeItem: (key) => SecureStore.deleteItemAsync(toName(key)),
} satisfies SecureStorage;
