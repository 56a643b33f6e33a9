import { keyValue } from '../keyValue';
import { secureStorage } from '../secureStorage';

const PREFIX = '@MemoryStorage:';

const entries = new Map<string, string>();
let synced: Promise<void> | undefined;

// A failed write costs the session at the next start, not this one.
const ignoreFailure = () => {};

/**
 * The identity client asks for its session at once and can't wait for the phone's storage, so it
 * gets a copy in memory. The values themselves lie in the secure storage, which can't list its
 * keys: their names lie in the key-value storage.
 */
export const MemoryStorage = {
  setItem: (key: string, value: string) => {
    entries.set(key, value);
    keyValue.setItem(PREFIX + key, '').catch(ignoreFailure);
    secureStorage.setItem(PREFIX + key, value).catch(ignoreFailure);
    return value;
  },
  getItem: (key: string) => entries.get(key) ?? null,
  removeItem: (key: string) => {
    entries.delete(key);
    keyValue.removeItem(PREFIX + key).catch(ignoreFailure);
    secureStorage.removeItem(PREFIX + key).catch(ignoreFailure);
    return true;
  },
  clear: () => {
    for (const key of [...entries.keys()]) MemoryStorage.removeItem(key);
  },
  /** Loads what an earlier run has left, once. After a failure the next call tries again. */
  sync: (): Promise<void> => {
    synced ??= load().catch((error) => {
      synced = undefined;
      throw error;
    });
    return synced;
  },
};

const load = async () => {
  const keys = (await keyValue.getAllKeys()).filter((key) => key.startsWith(PREFIX));
  const values = await Promise.all(keys.map((key) => secureStorage.getItem(key)));
  keys.forEach((key, index) => {
    const value = values[index];
    if (value) entries.set(key.slice(PREFIX.length), value);
  });
};
