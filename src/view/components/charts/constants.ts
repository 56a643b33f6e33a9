import { palette } from '@/view/palette';
import { fontSizes, hp, wp } from '@/view/sizes';

export const DEFAULT_X_AXIS_HEIGHT = hp(4.01);
export const DEFAULT_Y_AXIS_WIDTH = wp(8);
export const DEFAULT_VERTICAL_CONTENT_INSET = { top: hp(1.34), bottom: hp(1.34) };
export const DEFAULT_HORIZONTAL_CONTENT_INSET = { left: wp(2.67), right: wp(2.67) };
export const DEFAULT_CHART_HEIGHT = hp(26.74);
export const DEFAULT_GRAPH_HEIGHT = DEFAULT_CHART_HEIGHT - DEFAULT_X_AXIS_HEIGHT;

export const DEFAULT_INDICATOR_BAR_WIDTH = wp(0.53);
export const DEFAULT_INDICATOR_SQUARE_HEIGHT = hp(5.08);
export const DEFAULT_INDICATOR_SQUARE_WIDTH = wp(13.33);

export const DEFAULT_AXES_SVG = { fontSize: fontSizes.chartAxes, fill: palette.grey550 };
export const DEFAULT_GRID_SVG = { strokeWidth: hp(0.07), fill: palette.lightGrey };

/** The least range of a usage chart, in mWh, so that a quiet day doesn't look like a busy one. */
export const DEFAULT_Y_EXTENT = { MIN: 0, MAX: 200000 };
export const DEFAULT_NUMBER_OF_TICKS = 4;
