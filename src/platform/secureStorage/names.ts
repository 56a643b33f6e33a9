import * as SecureStore from 'expo-secure-store';

import { keyValue } from '../keyValue';

/**
 * A notification may wake the app while the phone is locked. What lies here opens doors, so no backup
 * takes it to another phone.
 */
export const protection = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** The phone's own name. A new installation finds it again. */
export const PHONE_ID = 'device-id';

const NAMES = 'names';
/** It goes with the app, and comes with its first start. */
const INSTALLED = '@SecureStorage:installed';

let known: Promise<Set<string>> | undefined;

/** What lies in the phone's secure store, which can't list it. After a failure it's read again. */
export const readNames = (): Promise<Set<string>> => {
  known ??= load().catch((error) => {
    known = undefined;
    throw error;
  });
  return known;
};

const load = async () => {
  const [stored, isInstalled] = await Promise.all([
    SecureStore.getItemAsync(NAMES),
    keyValue.getItem(INSTALLED),
  ]);
  const names = new Set<string>(JSON.parse(stored ?? '[]'));
  if (isInstalled) return names;
  // iPhones keep it when the app is deleted. Whoever installs it anew may be somebody else.
  const left = [...names].filter((name) => name !== PHONE_ID);
  await Promise.all(left.map((name) => SecureStore.deleteItemAsync(name)));
  return new Set([...names].filter((name) => name === PHONE_ID));
};

let lastWrite: Promise<unknown> = Promise.resolve();

/** Before something is stored: what has no name here could never be removed. */
export const addName = async (name: string): Promise<void> => {
  const names = await readNames();
  const write = async () => {
    // Without it the next start would remove what is named. A full phone refuses it, and can still read.
    await keyValue.setItem(INSTALLED, 'yes');
    await SecureStore.setItemAsync(NAMES, JSON.stringify([...names, name]), protection);
    names.add(name);
  };
  const written = lastWrite.then(write);
  lastWrite = written.catch(() => {});
  await written;
};
