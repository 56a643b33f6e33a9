import { call, delay, fork, put, select } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { NavigationService } from '@/platform/navigation';
import { toActionType } from '@/store/runtime/actionTypes';
import { once } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';
import { requestAll } from '@/store/runtime/requestAll';
import { memberArrived } from '@/store/runtime/signedOut';

import { fetchDevices } from '../../core/device/actions';
import { fetchSites, saveSelectedSiteId } from '../../core/site/actions';
import { selector as siteSelectors } from '../../core/site/selectors';
import { fetchUser } from '../../core/user/module';
import { userInitialActions } from '../userInitial/actions';

const fetchInit = toRequestActions(toActionType('init', 'domain').FETCH, { awaited: true });

/** Reads the member and the homes anew. */
export const fetchUserSites = () => requestAll(fetchUser.request(), fetchSites.request());

/** Reads what may be installed in a home. */
export const fetchInstallable = (siteId: string) =>
  requestAll(userInitialActions.fetchInstallable.request(siteId));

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
      yield* put(memberArrived(yield* call(identity.getUserId)));
      yield* fetchUserSites();
      const siteId = yield* select(siteSelectors.getMainSiteId);
      if (!siteId) return;
      yield* put(saveSelectedSiteId(siteId));
      yield* fork(prepareHome);
      yield* fetchInstallable(siteId);
      yield* requestAll(fetchDevices.request(siteId));
    }),
  ],
};
