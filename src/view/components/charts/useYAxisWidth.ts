import { fontSizes } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { DEFAULT_Y_AXIS_WIDTH } from './constants';

/** Room for three characters, each as wide as it is high, and a small gap. */
const WIDTH = Math.max(DEFAULT_Y_AXIS_WIDTH, 3.6 * fontSizes.chartAxes);

/** The width of a vertical axis. It grows with the labels, so that they don't cover the lines. */
export const useYAxisWidth = () => WIDTH * useFontScale();
