import { requireOptionalNativeModule } from 'expo';

import type { WebSession } from './types';

// The app's own module, because no library deletes the data of web pages on iPhones. On Android,
// the next sign-in page does.
const onIphone = requireOptionalNativeModule<WebSession>('WebSession');

export const webSession = { end: async () => onIphone?.end() } satisfies WebSession;
