import { usePrint } from '@/platform/print';

import { MAX_FONT_SCALE } from './sizes';

/** How much larger the phone's setting draws our texts: boxes of a fixed size grow with it. */
export const useFontScale = () => Math.min(MAX_FONT_SCALE, Math.max(1, usePrint()));

/** From this print on, what stands side by side gets a row of its own. */
export const useIsLargePrint = () => useFontScale() >= 1.5;
