import type { Analytics } from './types';

/** No service is connected on phones yet. */
export const analytics: Analytics = {
  logEvent: () => {},
  logScreenView: () => {},
  setUserId: () => {},
  setUserProperties: () => {},
};
