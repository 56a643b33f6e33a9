/**
 * The colours of the app. Backgrounds are calm and cards are white, so that only the brand colour
 * and the states stand out. Every colour for texts, except `paypay`, has a contrast of at least 4.5
 * to 1 on white. The states range from green to purple, and the two most serious ones are also
 * darker, for people who can't distinguish red and green. Each state is always shown as a word too.
 */
export const palette = {
  base: '#0B769C',
  /** For pictures and thin lines, never for text. */
  accent: '#52BFE7',
  white: '#FFFFFF',
  black: '#000000',
  transparent: 'transparent',

  comfort: '#1E7F56',
  caution: '#7F6A00',
  warning: '#B05600',
  sWarning: '#C8401A',
  alarm: '#B0103A',
  risk: '#6A2C91',

  /** Placeholders have this colour at 54 %, and have to be readable too. */
  grey: '#000000',
  grey150: '#F3F7F9',
  grey550: '#66737A',
  grey850: '#24313A',
  lightGrey: '#DDE5E9',
  shadowGrey: '#24313A',
  /** For a line under a bar, on any background. */
  shadowBlack: 'rgba(36, 49, 58, 0.16)',
  filled: '#0B769C',
  empty: '#DDE5E9',
  paypay: '#FF0033',

  grey300: '#E0E0E0',
  grey600: '#757575',
  grey700: '#616161',
  grey800: '#424242',
  lightBlue500: '#03A9F4',
  redA400: '#FF1744',

  WBGT_COLORS: {
    WBGT_LEVEL_1: '#7F6A00',
    WBGT_LEVEL_2: '#B05600',
    WBGT_LEVEL_3: '#B0103A',
    WBGT_LEVEL_4: '#6A2C91',
  },
  AQI_COLORS: {
    GOOD: '#1E7F56',
    MODREATE: '#7F6A00',
    UNHEALTY_SENSITIVE: '#B05600',
    UNHEALTY: '#C8401A',
    VERY_UNHEALTY: '#B0103A',
    HAZARDOUS: '#6A2C91',
  },
} as const;

/** Adds an alpha value to a colour with six digits. */
export const withAlpha = (colour: string, alpha: number) => {
  const channels = [1, 3, 5].map((index) => parseInt(colour.slice(index, index + 2), 16));
  return `rgba(${channels.join(', ')}, ${alpha})`;
};
