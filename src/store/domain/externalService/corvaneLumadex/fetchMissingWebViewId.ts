import { select } from 'typed-redux-saga';

import { requestAllSettled } from '@/store/runtime/requestAll';

import { fetchExternals } from '../external/actions';
import { corvaneLumadexModule } from './module';

/**
 * Fetches the member's id for the energy service if it is missing, as right after the first
 * sign-in. The service rejects requests without this id.
 */
export function* fetchMissingWebViewId() {
  if (yield* select(corvaneLumadexModule.selector.getWebViewId)) return;
  yield* requestAllSettled(fetchExternals.request());
}
