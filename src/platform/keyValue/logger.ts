import { keyValue } from './index';

/** Reads the whole key-value storage, for developers. */
export const AsyncStorageLogger = {
  log: async () => {
    const keys = await keyValue.getAllKeys().catch(() => []);
    const values = await keyValue.getMany(keys).catch(() => undefined);
    return { keys, values };
  },
};
