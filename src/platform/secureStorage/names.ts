import * as SecureStore from 'expo-secure-store';

import { keyValue } from '../keyValue';

/**
 * Entries are readable while the phone is locked, because a notification may start the app then. No
 * backup copies these secrets to another phone.
 */
export const protection = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** The name of the phone's id, which a new installation finds again. */
export const PHONE_ID = 'device-id';

const NAMES = 'names';
/** The name of the copy of an entry that is being written anew. */
const MOVING = 'moving';
/** Marks this installation. Deleted together with the app, unlike the secure store of an iPhone. */
const INSTALLED = '@SecureStorage:installed';

let known: Promise<Set<string>> | undefined;

/** The names in the phone's secure store, which can't list them. Read again after a failure. */
export const readNames = (): Promise<Set<string>> => {
  known ??= load().catch((error) => {
    known = undefined;
    throw error;
  });
  return known;
};

const load = async () => {
  const [stored, isInstalled, moving] = await Promise.all([
    SecureStore.getItemAsync(NAMES),
    keyValue.getItem(INSTALLED),
    SecureStore.getItemAsync(MOVING),
  ]);
  const names = new Set<string>(JSON.parse(stored ?? '[]'));
  if (isInstalled) {
    if (moving) await move(...(JSON.parse(moving) as [string, string]));
    return names;
  }
  // iPhones keep the entries when the app is deleted, and somebody else may install it again.
  const left = [...names, ...(moving ? [MOVING] : [])].filter((name) => name !== PHONE_ID);
  await Promise.all(left.map((name) => SecureStore.deleteItemAsync(name)));
  return new Set([...names].filter((name) => name === PHONE_ID));
};

/** Writes an entry anew. If this is interrupted, the next start completes it from the copy. */
const move = async (name: string, value: string) => {
  await SecureStore.deleteItemAsync(name);
  await SecureStore.setItemAsync(name, value, protection);
  await SecureStore.deleteItemAsync(MOVING);
};

let lastAdoption: Promise<unknown> = Promise.resolve();

/**
 * Stores the name of an entry. Has to run before the entry is stored, which could never be deleted
 * otherwise. An existing entry is written anew, because it has the protection of the version that
 * stored it.
 */
export const registerName = async (name: string): Promise<void> => {
  const adoption = lastAdoption.then(() => addName(name));
  lastAdoption = adoption.catch(() => {
    // The next `readNames` completes what was interrupted.
    known = undefined;
  });
  await adoption;
};

const addName = async (name: string) => {
  const names = await readNames();
  if (names.has(name)) return;
  // Without this mark, the next start would delete the named entries. A full phone fails here, and
  // can still read them.
  await keyValue.setItem(INSTALLED, 'yes');
  const value = await SecureStore.getItemAsync(name);
  if (value !== null) {
    await SecureStore.setItemAsync(MOVING, JSON.stringify([name, value]), protection);
  }
  await SecureStore.setItemAsync(NAMES, JSON.stringify([...names, name]), protection);
  if (value !== null) await move(name, value);
  names.add(name);
};
