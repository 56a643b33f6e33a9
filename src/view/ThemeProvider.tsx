import type { ReactNode } from 'react';

import { PortalHost } from './components/Portal';
import { ThemeContext, type Theme } from './theme';

/** Hands the theme to everything below it, and to what lies above the screens. */
export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => (
  <ThemeContext.Provider value={theme}>
    <PortalHost>{children}</PortalHost>
  </ThemeContext.Provider>
);
