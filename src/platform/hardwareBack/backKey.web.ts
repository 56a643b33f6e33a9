import { levers } from '../levers.web';
import type { BackKey } from './types';

let listeners: (() => boolean)[] = [];

/** A browser has no such key, but a test can press it. */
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
  /** Answers whether somebody has dealt with it. */
  press: () => listeners.some((listener) => listener()),
};

export type BackKeyLevers = typeof backKeyLevers;

levers.backKey = backKeyLevers;
