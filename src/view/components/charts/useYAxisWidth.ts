import { useFontScale } from '@/view/useFontScale';

import { DEFAULT_Y_AXIS_WIDTH } from './constants';

/** The room beside a plot grows with its labels, which would lie on the lines otherwise. */
export const useYAxisWidth = () => DEFAULT_Y_AXIS_WIDTH * useFontScale();
