import { untilInForeground } from '../appState/untilInForeground';
import { sleep } from '../sleep';

/** Milliseconds from one refusal to the next try, while the member looks on. */
const PAUSES = [100, 300, 1000];

/**
 * A refusal says nothing about what is stored: a phone that hasn't been unlocked since it was
 * switched on refuses everything. Nobody goes on before the app is in front and was refused there too.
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
