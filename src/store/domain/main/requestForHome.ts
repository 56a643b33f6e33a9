import { call, put, select } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { NavigationService } from '@/platform/navigation';
import type { DialogProps } from '@/store/runtime/dialog';
import type { RequestAction } from '@/store/runtime/requestActions';
import { requestAll, requestAllSettled } from '@/store/runtime/requestAll';
import { t } from '@/translations';

import { fetchSites } from '../../core/site/actions';
import { selector as siteSelectors } from '../../core/site/selectors';
import { isDeletedOrForbidden } from '../appService/errorStatus';
import { changeSite } from '../changeSite/module';
import { uiSelectors } from '../ui/selectors';
import { showDialog } from '../uiScreen/dialog';

/**
 * Asks for something of the selected home, and goes on however that ends. A refused home may be new
 * to the tokens, or no longer the member's: the list of homes tells. One that is still in it is
 * asked once more; in the place of a missing one the first of the others opens.
 */
export function* requestForHome(request: RequestAction): Generator<unknown, void> {
  const homeId = yield* select(siteSelectors.getSelectedSiteId);
  // Another screen may have read a list without it.
  const { name } = yield* select(siteSelectors.getSelectedSite);
  try {
    yield* requestAll(request);
  } catch (error) {
    if (!isDeletedOrForbidden(error)) return;
    try {
      yield* call(identity.renewTokens);
      yield* requestAll(fetchSites.request());
    } catch {
      // Nobody knows whose home it is, so nothing changes.
      return;
    }
    if (!(yield* leaveLostHome(homeId, name))) yield* requestAllSettled(request);
  }
}

/** Tells whether the list of homes, which has just been read, lacks the one that was selected. */
export function* leaveLostHome(homeId: string | null, name = t('A shared home')) {
  const homes = yield* select(siteSelectors.getSites);
  if (homes.some(({ id }) => id === homeId)) return false;
  // The member, or another reading, may have left it by now.
  if ((yield* select(siteSelectors.getSelectedSiteId)) !== homeId) return true;
  const [next] = homes;
  if (!next) {
    // The start knows what to say to a member without a home.
    NavigationService.navigate('AppLoader');
    return true;
  }
  yield* put(showDialog({ dialog: toNotice({ name, next: next.name }) }));
  yield* put(changeSite.request(next.id));
  // Its pages, also those below this one, would go on with the next home, and their buttons move other
  // machines. A coupon at the till leads to the home tab by itself.
  const screen = yield* select(uiSelectors.getCurrentScreen);
  if (screen !== 'Coupon_SuccessPointExchange') NavigationService.navigate('Service');
  return true;
}

const toNotice = (names: { name: string; next: string }): DialogProps => ({
  visible: true,
  type: 'INFO',
  title: t('Sharing has ended'),
  content: t('A home can no longer be shown, and another one opens.', names),
  buttons: [{ label: t('Confirm') }],
});
