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
/** A copy of the entry that is being made anew, with its name. */
const MOVING = 'moving';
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
  // iPhones keep it when the app is deleted. Whoever installs it anew may be somebody else.
  const left = [...names, ...(moving ? [MOVING] : [])].filter((name) => name !== PHONE_ID);
  await Promise.all(left.map((name) => SecureStore.deleteItemAsync(name)));
  return new Set([...names].filter((name) => name === PHONE_ID));
};

/** The open copy outlasts an app that ends on the way. */
const move = async (name: string, value: string) => {
  await SecureStore.deleteItemAsync(name);
  await SecureStore.setItemAsync(name, value, protection);
  await SecureStore.deleteItemAsync(MOVING);
};

let lastAdoption: Promise<unknown> = Promise.resolve();

/**
 * Before something is stored: what has no name here could never be removed. An entry keeps the
 * protection with which an earlier version made it, so it is made anew.
 */
export const registerName = async (name: string): Promise<void> => {
  const adoption = lastAdoption.then(() => addName(name));
  lastAdoption = adoption.catch(() => {
    // What it has left half done ends with the next look.
    known = undefined;
  });
  await adoption;
};

const addName = async (name: string) => {
  const names = await readNames();
  if (names.has(name)) return;
  // Without it the next start would remove what is named. A full phone refuses it, and can still read.
  await keyValue.setItem(INSTALLED, 'yes');
  const value = await SecureStore.getItemAsync(name);
  if (value !== null) {
    await SecureStore.setItemAsync(MOVING, JSON.stringify([name, value]), protection);
  }
  await SecureStore.setItemAsync(NAMES, JSON.stringify([...names, name]), protection);
  if (value !== null) await move(name, value);
  names.add(name);
};
