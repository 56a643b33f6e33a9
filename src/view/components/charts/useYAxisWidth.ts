import { fontSizes } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { DEFAULT_Y_AXIS_WIDTH } from './constants';

/** Three characters, which are as wide as they are high, and some air. */
const WIDTH = Math.max(DEFAULT_Y_AXIS_WIDTH, 3.6 * fontSizes.chartAxes);

/** The room beside a plot grows with its labels, which would lie on the lines otherwise. */
export const useYAxisWidth = () => WIDTH * useFontScale();
