import { appState } from '.';

/** A glance elsewhere, a question of the system's or its Control Centre take less. */
const SOME_MINUTES = 5 * 60 * 1000;

/** Whether what was read then may be something else by now. */
export const isLongAgo = (time: number) => Date.now() - time >= SOME_MINUTES;

const listeners = new Set<() => void>();
let leftAt: number | undefined;
let returns = 0;

appState.addListener((state) => {
  if (state === 'background') leftAt ??= Date.now();
  if (state !== 'active') return;
  const wasAway = leftAt !== undefined && isLongAgo(leftAt);
  leftAt = undefined;
  if (!wasAway) return;
  returns += 1;
  for (const listener of listeners) listener();
});

/** Tells when a phone that was put away for minutes is taken up again. */
export const longBackground = {
  getReturns: () => returns,
  /** Gives the function that ends the listening. */
  addListener: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
