import { useSyncExternalStore } from 'react';

import { appState } from '@/platform/appState';
import { dateTime } from '@/translations';

const toToday = () => new Date().toDateString();

/** A phone that sleeps counts no time, so its return counts too. */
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

/** Names the day that it is now. Whoever shows it is drawn anew when the next one begins. */
export const useToday = () => useSyncExternalStore(listen, toToday, toToday);

/** Whether a moment, in milliseconds, belongs to the day that it is now. */
export const useIsToday = (moment: number) => useToday() === new Date(moment).toDateString();
