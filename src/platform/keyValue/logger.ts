import { keyValue } from './index';

/** For developers: everything that the phone keeps as small texts. */
export const AsyncStorageLogger = {
  log: async () => {
    const keys = await keyValue.getAllKeys().catch(() => []);
    const values = await keyValue.getMany(keys).catch(() => undefined);
    return { keys, values };
  },
};
