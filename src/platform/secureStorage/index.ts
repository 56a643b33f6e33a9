import * as SecureStore from 'expo-secure-store';

import { readPatiently } from './readPatiently';
import type { SecureStorage } from './types';

/** A notification may wake the app while the phone is locked. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** The phone's store takes letters, digits, points, lines and underscores only. */
const toName = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);

export const secureStorage = {
  getItem: (key) => readPatiently(() => SecureStore.getItemAsync(toName(key))),
  setItem: (key, value) => SecureStore.setItemAsync(toName(key), value, options),
  removeItem: (key) => SecureStore.deleteItemAsync(toName(key)),
} satisfies SecureStorage;
