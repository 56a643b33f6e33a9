import * as SecureStore from 'expo-secure-store';

import { registerName, protection, readNames } from './names';
import { readWithRetry } from './readWithRetry';
import type { SecureStorage } from './types';

/** Encodes a key: the secure store only accepts letters, digits, dots, hyphens and underscores. */
const toName = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);

const write = async (name: string, value: string) => {
  if (!(await readNames()).has(name)) await registerName(name);
  await SecureStore.setItemAsync(name, value, protection);
};

const read = async (name: string) => {
  const names = await readNames();
  const value = await SecureStore.getItemAsync(name);
  if (value !== null && !names.has(name)) await registerName(name).catch(() => {});
  return value;
};

export const secureStorage = {
  getItem: (key) => readWithRetry(() => read(toName(key))),
  setItem: (key, value) => write(toName(key), value),
  removeItem: async (key) => {
    await readNames().catch(() => {});
    await SecureStore.deleteItemAsync(toName(key));
  },
} satisfies SecureStorage;
