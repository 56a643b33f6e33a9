import { keyValue } from '@/platform/keyValue';

import { env } from './env';

const KEY = '@EnvStorage:mode';

/** Keeps the chosen environment on the phone, apart from the state that a sign-out resets. */
export const EnvStorage = {
  getMode: async (): Promise<string> => {
    // A member who once got to another environment would find no way back in a release.
    if (!env.forTesters) return env.mode;
    const stored = await keyValue.getItem(KEY).catch(() => null);
    return stored || env.mode;
  },
  setMode: (mode: string): Promise<void> => keyValue.setItem(KEY, mode),
};
