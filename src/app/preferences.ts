import { createContext } from 'react';

/** Theme and language, with functions that switch them. No screen uses them yet. */
export const PreferencesContext = createContext({
  theme: () => {},
  isDarkTheme: false,
  language: () => {},
  isEnglish: false,
});
