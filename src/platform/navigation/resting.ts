import { useCallback, useSyncExternalStore } from 'react';

/** Screens that were drawn ahead of their time and that nobody has touched yet, by their route's key. */
const resting = new Set<string>();
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const isResting = (key: string) => resting.has(key);

export const setResting = (key: string, isNow: boolean) => {
  if (isNow === isResting(key)) return;
  if (isNow) resting.add(key);
  else resting.delete(key);
  for (const listener of [...listeners]) listener();
};

export const useIsResting = (key: string) => {
  const getIsResting = useCallback(() => isResting(key), [key]);
  return useSyncExternalStore(subscribe, getIsResting, getIsResting);
};
