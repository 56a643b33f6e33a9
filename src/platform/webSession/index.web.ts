import type { WebSession } from './types';

/** Does nothing: in a browser, the app can't delete the cookies of other sites. */
export const webSession = { end: async () => {} } satisfies WebSession;
