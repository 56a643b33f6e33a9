/** Milliseconds. Longer than the pause between two requests of a poll. */
const PAUSE = 5000;

/** When each error occurred last, by its stack. */
const lastSeen = new Map<string, number>();

/**
 * Logs an error that a mistake in the code or a response in the wrong format has caused, because
 * the member only sees that something has failed. Failed requests and other expected errors aren't
 * logged. Releases log nothing (`index.ts`).
 */
export const logIfBug = (error: unknown): void => {
  const kinds = [TypeError, ReferenceError, RangeError];
  if (!(error instanceof Error) || !kinds.some((kind) => error instanceof kind)) return;
  const stack = String(error.stack);
  const now = Date.now();
  // The same error passes through a flow and the screen that waits for it, and polls repeat it.
  const isRepeated = now < (lastSeen.get(stack) ?? 0) + PAUSE;
  lastSeen.set(stack, now);
  if (!isRepeated) console.error(error);
};
