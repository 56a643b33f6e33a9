import { keyValue } from '@/platform/keyValue';

import { env } from './env';

const KEY = '@EnvStorage:mode';

/** Keeps the chosen environment on the phone, apart from the state that a sign-out resets. */
export const EnvStorage = {
  getMode: async (): Promise<string> => {
    // Releases ignore the stored environment: their members couldn't switch back from another one.
    if (!env.forTesters) return env.mode;
    const stored = await keyValue.getItem(KEY).catch(() => null);
    return stored || env.mode;
  },
  setMode: (mode: string): Promise<void> => keyValue.setItem(KEY, mode),
};
