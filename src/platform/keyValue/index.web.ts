import type { KeyValueStorage } from './types';

export const keyValue = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  getMany: async (keys) => keys.map((key) => [key, localStorage.getItem(key)] as const),
  getAllKeys: async () =>
    Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? ''),
} satisfies KeyValueStorage;
