import { useWindowDimensions } from 'react-native';

import type { UsePrint } from './types';

export const usePrint = (() => useWindowDimensions().fontScale) satisfies UsePrint;
