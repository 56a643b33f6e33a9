import type { ReactNode } from 'react';

import { PortalHost } from './components/Portal';
import { ThemeContext, type Theme } from './theme';

/** Provides the theme, and the host in which `Portal` renders above the screens. */
export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => (
  <ThemeContext.Provider value={theme}>
    <PortalHost>{children}</PortalHost>
  </ThemeContext.Provider>
);
