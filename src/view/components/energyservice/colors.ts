import { lightTheme } from '../../theme';

/** The challenge programme's background is light in the dark theme too, and so are its controls. */
export const { colors } = lightTheme;
