import { call } from 'typed-redux-saga';

import { pictures } from '@/platform/pictures';
import { latest, on } from '@/store/runtime/flows';
import { memberLeft } from '@/store/runtime/signedOut';

/** Photos of the home and its family go with the member. */
export const picturesFlow = latest(on(memberLeft), function* () {
  yield* call(pictures.forget);
});
