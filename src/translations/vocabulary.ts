import type { AuthTextKey } from './authVocabulary';
import { fillIn, type TextTable, type TextValues } from './engine';

let tables: Record<string, TextTable> = {};
let language = '';

/** The texts of the sign-in screens, which say some things in other words than the rest. */
export const vocabulary = {
  putVocabularies: (next: Record<string, TextTable>) => {
    tables = { ...tables, ...next };
  },
  setLanguage: (next: string) => {
    language = next;
  },
  get: (key: AuthTextKey, values: TextValues = {}): string => {
    const table = tables[language];
    return fillIn(table && Object.hasOwn(table, key) ? table[key]! : key, values);
  },
};
