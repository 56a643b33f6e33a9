import { levers } from '../levers.web';
import type { BackKey } from './types';

let listeners: (() => boolean)[] = [];

/** Browsers have no back key, but tests can simulate one. */
export const backKey = {
  addListener: (listener) => {
    // Two screens may share a handler.
    const own = () => listener();
    listeners = [own, ...listeners];
    return () => {
      listeners = listeners.filter((other) => other !== own);
    };
  },
} satisfies BackKey;

const backKeyLevers = {
  /** Simulates a press. Returns whether a listener has handled it. */
  press: () => listeners.some((listener) => listener()),
};

export type BackKeyLevers = typeof backKeyLevers;

levers.backKey = backKeyLevers;
