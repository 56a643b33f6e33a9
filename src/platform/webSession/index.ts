import { requireOptionalNativeModule } from 'expo';

import type { WebSession } from './types';

// No library reaches what pages leave on an iPhone. Android forgets it with the next sign-in page.
const onIphone = requireOptionalNativeModule<WebSession>('WebSession');

export const webSession = { end: async () => onIphone?.end() } satisfies WebSession;
