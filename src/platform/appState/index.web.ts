import { levers } from '../levers.web';
import type { AppStateFacility, AppStateName } from './types';

// Undefined in unit tests, which have no page.
const page = typeof document === 'undefined' ? undefined : document;

const listeners = new Set<(state: AppStateName) => void>();
let steered: AppStateName | undefined;

export const appState = {
  getCurrent: () => steered ?? (page?.visibilityState === 'hidden' ? 'background' : 'active'),
  addListener: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
} satisfies AppStateFacility;

const report = () => listeners.forEach((listener) => listener(appState.getCurrent()));

page?.addEventListener('visibilitychange', report);

const appStateLevers = {
  /** Sets the app's state. Without a state, the page's visibility decides again. */
  set: (state?: AppStateName) => {
    steered = state;
    report();
  },
};

export type AppStateLevers = typeof appStateLevers;

levers.appState = appStateLevers;
