import { lightTheme } from '../../theme';

/** The programme's ground is light in the dark theme too, and so are the controls on it. */
export const { colors } = lightTheme;
