import { Dimensions, PixelRatio } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The frame that the screens are designed on, in points. */
const FRAME = { WIDTH: 375, HEIGHT: 812, STATUS_BAR: 30, BOTTOM_SPACE: 34 };
const USABLE_FRAME_HEIGHT = FRAME.HEIGHT - (FRAME.STATUS_BAR + FRAME.BOTTOM_SPACE);

// Read once: sizes don't follow the window. The app reloads if the window gets too narrow for them.
export const windowSize = Dimensions.get('window');

// The insets are unknown if a notification starts the app in the background. The scale works
// without them; what has to avoid the system's bars uses `useSafeAreaInsets`.
const { top, bottom } = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };
const usableHeight = windowSize.height - top - bottom;

const PIXEL = 1 / PixelRatio.get();

// Whole pixels keep thin lines thin and equal gaps equal. Every size except 0 has at least one.
const toShare = (length: number, percentage: number) =>
  PixelRatio.roundToNearestPixel((length * percentage) / 100) || (percentage && PIXEL);

/** A percentage of the window's width. */
export const wp = (percentage: number) => toShare(windowSize.width, percentage);

/** A percentage of the height that the system leaves to the app. */
export const hp = (percentage: number) => toShare(usableHeight, percentage);

// Two decimals, so that a size is the same whether it is given in points or as a percentage.
const toPercentage = (points: number, whole: number) => Number(((points / whole) * 100).toFixed(2));

/** Points of the frame's width, scaled to this phone. */
export const wd = (points: number) => wp(toPercentage(points, FRAME.WIDTH));

/** Points of the frame's height, scaled to this phone. */
export const hd = (points: number) => hp(toPercentage(points, USABLE_FRAME_HEIGHT));
