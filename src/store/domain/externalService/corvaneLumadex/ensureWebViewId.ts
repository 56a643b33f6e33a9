import { select } from 'typed-redux-saga';

import { requestAllSettled } from '@/store/runtime/requestAll';

import { fetchExternals } from '../external/actions';
import { corvaneLumadexModule } from './module';

/**
 * The energy service answers nobody without a name. Right after the first sign-in the member's is
 * still on its way.
 */
export function* ensureWebViewId() {
  if (yield* select(corvaneLumadexModule.selector.getWebViewId)) return;
  yield* requestAllSettled(fetchExternals.request());
}
