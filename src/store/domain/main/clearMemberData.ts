import { call } from 'typed-redux-saga';

import { imageCache } from '@/platform/imageCache';
import { webSession } from '@/platform/webSession';
import { latest, on } from '@/store/runtime/flows';
import { memberSignedOut } from '@/store/runtime/signedOut';

export const clearMemberDataFlows = [
  /** Deletes the cached photos of the home and the family. */
  latest(on(memberSignedOut), function* () {
    yield* call(imageCache.clear);
  }),
  /** Signs the member out of web pages in the app. */
  latest(on(memberSignedOut), function* () {
    yield* call(webSession.end);
  }),
];
