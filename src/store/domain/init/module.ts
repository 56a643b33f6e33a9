import { all, call, delay, put, select, spawn, take } from 'typed-redux-saga';

import { NavigationService } from '@/platform/navigation';
import { toActionType } from '@/store/runtime/actionTypes';
import { once } from '@/store/runtime/flows';
import { toRequestActions, type FailureAction } from '@/store/runtime/requestActions';

import { fetchDevices } from '../../core/device/actions';
import { fetchSites, saveSelectedSiteId } from '../../core/site/actions';
import { selector as siteSelectors } from '../../core/site/selectors';
import { fetchUser } from '../../core/user/actions';
import { userInitialActions } from '../userInitial/actions';

const fetchInit = toRequestActions(toActionType('init', 'domain').FETCH, { awaited: true });

interface Outcome {
  success: { type: string };
  failure: { type: string };
}

/** The error with which an operation has failed, or nothing. */
function* failureOf({ success, failure }: Outcome): Generator<unknown, Error | undefined> {
  const outcome = yield* take<FailureAction>([success.type, failure.type]);
  return outcome.error ? outcome.payload : undefined;
}

const raise = (error: Error | undefined) => {
  if (error) throw error;
};

/** Reads the member and the homes anew. */
export function* fetchUserSites() {
  yield* put(fetchUser.request());
  yield* put(fetchSites.request());
  const [userError, sitesError] = yield* all([failureOf(fetchUser), failureOf(fetchSites)]);
  raise(userError ?? sitesError);
}

/** Reads what may be installed in a home. */
export function* fetchInstallable(siteId: string) {
  yield* put(userInitialActions.fetchInstallable.request(siteId));
  raise(yield* failureOf(userInitialActions.fetchInstallable));
}

/** Most members go on to their home. It is drawn out of sight while answers are still to come. */
function* prepareHome() {
  const { option } = yield* select(siteSelectors.getMainSite);
  if (!option?.setUpProfile) return;
  try {
    yield* call(() => NavigationService.load('App'));
    // The next question goes out first.
    yield* delay(0);
    yield* call(() => NavigationService.prepare('App'));
  } catch {
    // The loader asks for the same screens, and says that they can't be had.
  }
}

/** Brings a signed-in member's data up to date before the main screens open. */
export const initModule = {
  action: { fetchInit },
  saga: [
    once(fetchInit, function* () {
      yield* fetchUserSites();
      const siteId = yield* select(siteSelectors.getMainSiteId);
      if (!siteId) return;
      yield* put(saveSelectedSiteId(siteId));
      yield* spawn(prepareHome);
      yield* fetchInstallable(siteId);
      yield* put(fetchDevices.request(siteId));
      raise(yield* failureOf(fetchDevices));
    }),
  ],
};
