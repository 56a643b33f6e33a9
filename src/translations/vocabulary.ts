import type { AuthTextKey } from './authVocabulary';
import { fillIn, i18n, type TextTable, type TextValues } from './engine';

let tables: Record<string, TextTable> = {};
let language = '';

/** The texts of the sign-in screens: their own, or otherwise the rest of the app's. */
export const vocabulary = {
  putVocabularies: (next: Record<string, TextTable>) => {
    tables = { ...tables, ...next };
  },
  setLanguage: (next: string) => {
    language = next;
  },
  get: (key: AuthTextKey, values: TextValues = {}): string => {
    const table = tables[language];
    return table && Object.hasOwn(table, key) ? fillIn(table[key]!, values) : i18n.t(key, values);
  },
};
