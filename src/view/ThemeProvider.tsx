import { useMemo, type ReactNode } from 'react';
import { MD3DarkTheme, MD3LightTheme, PaperProvider } from 'react-native-paper';

import { ThemeContext, type Theme } from './theme';

/** Hands the theme to the kit and to the toolkit below it, whose colours it sets. */
export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => {
  const toolkitTheme = useMemo(() => {
    const base = theme.dark ? MD3DarkTheme : MD3LightTheme;
    const { primary, onPrimary, background, surface, error, text, border, backdrop } = theme.colors;
    const own = { primary, onPrimary, background, surface, error, backdrop };
    const colors = { ...base.colors, ...own, onSurface: text, outline: border };
    return { ...base, roundness: theme.roundness, colors };
  }, [theme]);
  return (
    <ThemeContext.Provider value={theme}>
      <PaperProvider theme={toolkitTheme}>{children}</PaperProvider>
    </ThemeContext.Provider>
  );
};
