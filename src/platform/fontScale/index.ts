import { useWindowDimensions } from 'react-native';

import type { UseSystemFontScale } from './types';

export const useSystemFontScale = (() =>
  useWindowDimensions().fontScale) satisfies UseSystemFontScale;
