import { call } from 'typed-redux-saga';

import { imageCache } from '@/platform/imageCache';
import { webSession } from '@/platform/webSession';
import { latest, on } from '@/store/runtime/flows';
import { memberSignedOut } from '@/store/runtime/signedOut';

export const clearMemberDataFlows = [
  /** Photos of the home and its family go with the member. */
  latest(on(memberSignedOut), function* () {
    yield* call(imageCache.clear);
  }),
  /** Web pages in the app would still know them. */
  latest(on(memberSignedOut), function* () {
    yield* call(webSession.end);
  }),
];
