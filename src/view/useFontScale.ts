import { useSystemFontScale } from '@/platform/fontScale';

import { MAX_FONT_SCALE, SMALLEST_PRINT } from './sizes';

/** How much larger the phone's setting draws our texts: boxes of a fixed size grow with it. */
export const useFontScale = () => Math.min(MAX_FONT_SCALE, Math.max(1, useSystemFontScale()));

/** From this print on, what stands side by side gets a row of its own. */
export const useIsLargePrint = () => useFontScale() >= 1.5;

const LARGEST_EMPHASIS = 1.6;

/**
 * The size of titles and of labels in buttons. They are large and bold already: grown as far as
 * other texts, their longest words would leave the box.
 */
export const useCappedFontSize = (fontSize: number) =>
  Math.max(SMALLEST_PRINT, fontSize * Math.min(1, LARGEST_EMPHASIS / useFontScale()));
