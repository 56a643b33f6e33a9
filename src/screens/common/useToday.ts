import { useSyncExternalStore } from 'react';

import { appState } from '@/platform/appState';
import { dateTime } from '@/translations';

const toToday = () => new Date().toDateString();

/** Timers stop while the phone sleeps, so the day is also checked when the app returns. */
const listen = (onChange: () => void) => {
  let midnight: ReturnType<typeof setTimeout>;
  const follow = () => {
    clearTimeout(midnight);
    midnight = setTimeout(follow, dateTime().endOf('day').valueOf() + 1 - Date.now());
    onChange();
  };
  follow();
  const stopListening = appState.addListener(follow);
  return () => {
    clearTimeout(midnight);
    stopListening();
  };
};

/** Returns the current day as text. The component re-renders when the next day begins. */
export const useToday = () => useSyncExternalStore(listen, toToday, toToday);

/** Whether a time, in milliseconds, is today. */
export const useIsToday = (moment: number) => useToday() === new Date(moment).toDateString();
