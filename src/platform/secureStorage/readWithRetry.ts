import { untilInForeground } from '../appState/untilInForeground';
import { sleep } from '../sleep';

/** Milliseconds between a failure and the next attempt, while the app is in the foreground. */
const PAUSES = [100, 300, 1000];

/**
 * Retries failed reads: until a phone is unlocked for the first time after it was switched on, all
 * reads fail. Rejects only after failures in the foreground.
 */
export const readWithRetry = async <Value>(read: () => Promise<Value>): Promise<Value> => {
  for (const pause of PAUSES) {
    try {
      return await read();
    } catch {
      await untilInForeground();
      await sleep(pause);
    }
  }
  return read();
};
