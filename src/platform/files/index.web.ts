import type { Files } from './types';

const PREFIX = 'file:';

export const files = {
  read: async (name) => localStorage.getItem(PREFIX + name),
  write: async (name, text) => localStorage.setItem(PREFIX + name, text),
} satisfies Files;
