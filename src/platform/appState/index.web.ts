import type { AppStateFacility } from './types';

// Unit tests have no page.
const page = typeof document === 'undefined' ? undefined : document;

export const appState = {
  getCurrent: () => (page?.visibilityState === 'hidden' ? 'background' : 'active'),
  addListener: (listener) => {
    const report = () => listener(appState.getCurrent());
    page?.addEventListener('visibilitychange', report);
    return () => page?.removeEventListener('visibilitychange', report);
  },
} satisfies AppStateFacility;
