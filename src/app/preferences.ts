import { createContext } from 'react';

/** How the member wants the app to look and speak. No screen offers the choice yet. */
export const PreferencesContext = createContext({
  theme: () => {},
  isDarkTheme: false,
  language: () => {},
  isEnglish: false,
});
