import { keyValue } from '../keyValue';
import { secureStorage } from '../secureStorage';
import { readWithRetry } from '../secureStorage/readWithRetry';

const PREFIX = '@MemoryStorage:';

const entries = new Map<string, string>();
/** What this run has written: a renewed session goes by the same name. */
const writtenNames = new Set<string>();
let synced: Promise<void> | undefined;

/**
 * The identity client asks for its session at once and can't wait for the phone's storage, so it
 * gets a copy in memory. The values themselves lie in the secure storage, which can't list its
 * keys: their names lie in the key-value storage.
 */
export const MemoryStorage = {
  setItem: (key: string, value: string) => {
    entries.set(key, value);
    inTurn(() =>
      Promise.all([writeName(PREFIX + key), secureStorage.setItem(PREFIX + key, value)]),
    );
    return value;
  },
  getItem: (key: string) => entries.get(key) ?? null,
  removeItem: (key: string) => {
    entries.delete(key);
    inTurn(() => remove(PREFIX + key));
    return true;
  },
  getKeys: () => [...entries.keys()],
  clear: () => {
    entries.clear();
    synced = Promise.resolve();
    inTurn(async () => {
      writtenNames.clear();
      await Promise.all((await readNames()).map(remove));
    });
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

let lastWrite: Promise<unknown> = Promise.resolve();

/** The phone carries out what it is given side by side, and a removal must not be overtaken. */
const inTurn = (write: () => Promise<unknown>) => {
  lastWrite = lastWrite.then(write).catch(() => {
    // A failed write costs the session at the next start, not this one.
  });
};

const writeName = async (name: string) => {
  if (writtenNames.has(name)) return;
  await keyValue.setItem(name, '');
  writtenNames.add(name);
};

const remove = (name: string) => {
  writtenNames.delete(name);
  return Promise.all([keyValue.removeItem(name), secureStorage.removeItem(name)]);
};

const readNames = async () =>
  (await keyValue.getAllKeys()).filter((name) => name.startsWith(PREFIX));

const load = async () => {
  const names = await readWithRetry(readNames);
  const values = await Promise.all(names.map((name) => secureStorage.getItem(name)));
  names.forEach((name, index) => {
    const value = values[index];
    if (value) entries.set(name.slice(PREFIX.length), value);
  });
};
