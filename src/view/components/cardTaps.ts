export interface TapHandlers {
  onTap?: () => void;
  /** Prepares what a tap will open, as soon as the finger leaves. The answer lets go of it again. */
  onFirstTap?: () => (() => void) | undefined;
  /** Null for a card that needn't wait for a second tap. */
  onDoubleTap?: (() => void) | null;
}

const DOUBLE_TAP_MS = 150;

interface FirstTap {
  card: unknown;
  letGo?: () => void;
}

/**
 * Tells one tap from two, over all cards of a grid: a tap counts when no other follows it, so a
 * hurried finger never opens two things. Further taps right after a second one are ignored.
 */
export const createCardTaps = () => {
  let timer: ReturnType<typeof setTimeout>;
  let first: FirstTap | undefined;
  let isIgnoring = false;

  const startTimer = (onEnd: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(onEnd, DOUBLE_TAP_MS);
  };
  const ignore = () => {
    isIgnoring = true;
    startTimer(() => {
      isIgnoring = false;
    });
  };

  return {
    tap: (card: unknown, { onTap, onFirstTap, onDoubleTap }: TapHandlers) => {
      if (isIgnoring) return ignore();
      if (onDoubleTap === null) return onTap?.();
      if (first) {
        // What the first tap has prepared is for its own card alone.
        if (!onDoubleTap || first.card !== card) first.letGo?.();
        first = undefined;
        ignore();
        return onDoubleTap?.();
      }
      startTimer(() => {
        first = undefined;
        onTap?.();
      });
      first = { card, letGo: onFirstTap?.() };
    },
    stop: () => clearTimeout(timer),
  };
};
