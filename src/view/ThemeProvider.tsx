import { useMemo, type ReactNode } from 'react';
import { DefaultTheme, PaperProvider } from 'react-native-paper';

import { ThemeContext, type Theme } from './theme';

/** Hands the theme to the kit and to the toolkit below it, whose colours it sets. */
export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => {
  const toolkitTheme = useMemo(() => {
    const { primary, onPrimary, background, surface, error, backdrop, ...own } = theme.colors;
    const colors = {
      ...DefaultTheme.colors,
      ...{ primary, onPrimary, background, surface, error, backdrop },
      onSurface: own.text,
      onSurfaceVariant: own.caption,
      onSurfaceDisabled: own.disabled,
      outline: own.border,
    };
    return { ...DefaultTheme, dark: theme.dark, roundness: theme.roundness, colors };
  }, [theme]);
  return (
    <ThemeContext.Provider value={theme}>
      <PaperProvider theme={toolkitTheme}>{children}</PaperProvider>
    </ThemeContext.Provider>
  );
};
