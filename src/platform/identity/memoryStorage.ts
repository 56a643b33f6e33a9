import { keyValue } from '../keyValue';
import { secureStorage } from '../secureStorage';
import { readWithRetry } from '../secureStorage/readWithRetry';

const PREFIX = '@MemoryStorage:';

const entries = new Map<string, string>();
/** The names that this run has written. A renewed session keeps its name. */
const writtenNames = new Set<string>();
let synced: Promise<void> | undefined;

/**
 * The identity client's storage: a copy in memory, which can be read without waiting for the phone.
 * The phone keeps the values in the secure storage. This can't list its keys, so the key-value
 * storage keeps their names.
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
  /** Loads the entries of earlier runs, once. After a failure, the next call tries again. */
  sync: (): Promise<void> => {
    synced ??= load().catch((error) => {
      synced = undefined;
      throw error;
    });
    return synced;
  },
};

let lastWrite: Promise<unknown> = Promise.resolve();

/** Runs writes in order: the phone runs them in parallel, and one could overtake a removal. */
const inTurn = (write: () => Promise<unknown>) => {
  lastWrite = lastWrite.then(write).catch(() => {
    // After a failed write, the session is only missing at the next start.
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
