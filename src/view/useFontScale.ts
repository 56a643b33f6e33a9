import { useSystemFontScale } from '@/platform/fontScale';

import { MAX_FONT_SCALE, SMALLEST_PRINT } from './sizes';

/** The factor by which the phone's font size setting enlarges texts, and boxes of a fixed size. */
export const useFontScale = () => Math.min(MAX_FONT_SCALE, Math.max(1, useSystemFontScale()));

/** Whether texts are larger than normal, so that long words may not fit beside other elements. */
export const useIsEnlarged = () => useFontScale() > 1;

/** Whether texts are so large that elements side by side need a row each. */
export const useIsLargePrint = () => useFontScale() >= 1.5;

const LARGEST_EMPHASIS = 1.6;

/**
 * The font size of titles and button labels. They grow less than other texts, because their longest
 * words would not fit the box otherwise.
 */
export const useCappedFontSize = (fontSize: number) =>
  Math.max(SMALLEST_PRINT, fontSize * Math.min(1, LARGEST_EMPHASIS / useFontScale()));
