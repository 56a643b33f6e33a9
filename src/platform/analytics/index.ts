import type { Analytics } from './types';

/** Does nothing: no analytics service is connected on phones yet. */
export const analytics: Analytics = {
  logEvent: () => {},
  logScreenView: () => {},
  setUserId: () => {},
  setUserProperties: () => {},
};
