import { createContext, useContext } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';

import { energyServiceColors } from './energyServiceColors';
import { energyTheme } from './energyTheme';
import { palette, withAlpha } from './palette';
import { fonts, height, hp, padding, radius, wp } from './sizes';

const colors = {
  primary: palette.base as string,
  onPrimary: palette.white as string,
  secondary: palette.sWarning,
  onSecondary: palette.white,
  accent: palette.base,
  background: palette.grey150 as string,
  surface: palette.white as string,
  error: '#B00020' as string,
  text: palette.grey850 as string,
  button: palette.grey,
  onButton: palette.white,
  caption: palette.grey550 as string,
  transparent: palette.transparent,
  shadow: palette.shadowGrey,
  barShadow: palette.shadowBlack,
  border: palette.lightGrey as string,
  disabled: withAlpha(palette.grey, 0.26),
  placeholder: withAlpha(palette.grey, 0.54),
  backdrop: withAlpha(palette.grey, 0.5),
  status: {
    comfort: palette.comfort,
    caution: palette.caution,
    warning: palette.warning,
    sWarning: palette.sWarning,
    alarm: palette.alarm,
  },
  progressBar: { filled: palette.filled, empty: palette.empty },
  energyservice: energyServiceColors,
};

const toGradient = (top: string, bottom: string) => ({
  start: { x: 0, y: 0 },
  end: { x: 0, y: 1 },
  colors: [top, bottom] as const,
});

/** The styles of dialogs. */
export const dialogComponentTheme = () => ({
  Dialog: {
    overlayStyle: {
      padding: padding.none,
      width: wp(80),
      borderRadius: radius.dialog.default,
      justifyContent: 'space-between',
      backgroundColor: 'white',
    } as ViewStyle,
    titleStyle: {
      paddingTop: padding.vertical.lg,
      paddingHorizontal: padding.horizontal.lg,
    } as ViewStyle,
    titleTextStyle: {} as TextStyle,
    contentStyle: {
      justifyContent: 'center',
      maxHeight: hp(80),
      paddingVertical: padding.vertical.xl,
      paddingHorizontal: padding.horizontal.lg,
    } as ViewStyle,
    contentTextStyle: {} as TextStyle,
    buttonGroupStyle: {
      justifyContent: 'space-between',
      alignItems: 'center',
      paddingBottom: padding.vertical.lg,
      paddingHorizontal: padding.horizontal.md,
    } as ViewStyle,
    buttonStyle: {
      height: height.dialog.actions,
      borderRadius: height.dialog.actions / 2,
      // Keeps a label with two lines away from the button's edge.
      paddingVertical: padding.vertical.sm,
    } as ViewStyle,
    buttonTextStyle: {} as TextStyle,
  },
});

export const lightTheme = {
  dark: false,
  roundness: radius.default as number,
  colors,
  gradient: {
    background: toGradient(palette.white, palette.lightGrey),
    primary: toGradient(palette.base, palette.white),
    secondary: toGradient(palette.sWarning, palette.white),
  },
  fonts,
  ...dialogComponentTheme(),
  energy: energyTheme,
};

export type Theme = typeof lightTheme;

export const darkTheme: Theme = {
  ...lightTheme,
  dark: true,
  colors: {
    ...colors,
    primary: palette.lightBlue500,
    background: '#242424',
    surface: palette.grey800,
    error: palette.redA400,
    text: palette.white,
    // The light theme's grey can't be read on dark cards.
    caption: '#C6C6C6',
    disabled: withAlpha(palette.white, 0.3),
    placeholder: withAlpha(palette.white, 0.54),
    backdrop: withAlpha(palette.black, 0.5),
  },
};

export const ThemeContext = createContext<Theme>(lightTheme);

export const useTheme = () => useContext(ThemeContext);
