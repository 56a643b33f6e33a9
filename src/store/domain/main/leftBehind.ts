import { call } from 'typed-redux-saga';

import { pictures } from '@/platform/pictures';
import { webSession } from '@/platform/webSession';
import { latest, on } from '@/store/runtime/flows';
import { memberLeft } from '@/store/runtime/signedOut';

export const leftBehindFlows = [
  /** Photos of the home and its family go with the member. */
  latest(on(memberLeft), function* () {
    yield* call(pictures.forget);
  }),
  /** Web pages in the app would still know them. */
  latest(on(memberLeft), function* () {
    yield* call(webSession.end);
  }),
];
