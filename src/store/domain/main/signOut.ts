import { all, call, select } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { NavigationService } from '@/platform/navigation';
import type { DialogProps } from '@/store/runtime/dialog';
import { NOTHING, once } from '@/store/runtime/flows';
import { untilEnded } from '@/store/runtime/sending';
import { t } from '@/translations';

import { selector as siteSelectors } from '../../core/site/selectors';
import { findOwnLink } from '../externalService/corvaneLumadex/findOwnLink';
import { deleteExternal } from '../externalService/external/actions';
import { deletePush } from '../notification/type/push/actions';
import { askConfirm, confirm } from '../uiScreen/dialog';
import { SIGN_OUT_QUESTION, signOut } from './actions';

const toQuestion = (): DialogProps => ({
  visible: true,
  name: SIGN_OUT_QUESTION,
  type: 'INFO',
  title: t('Sign Out'),
  content: t('Do you want to sign out?'),
  buttons: [
    { label: t('Cancel') },
    { label: t('Confirm'), buttonAction: confirm, reverseStyle: true },
  ],
});

/**
 * Takes the member's traces off the phone. Both farewells to the servers need the session, so it
 * ends only after them, whether or not they were heard.
 */
export const signOutFlow = once(signOut, function* (navigation) {
  if (!(yield* askConfirm(toQuestion()))) return NOTHING;

  yield* all([call(untilEnded, deletePush.request()), call(deleteLink)]);

  const result = yield* call(identity.signOut);
  NavigationService.navigate('Intro');
  return { result, navigation };
});

function* deleteLink() {
  const { siteId, id: externalId, serviceId } = yield* findOwnLink();
  const { sharedSiteType } = yield* select(siteSelectors.getSite, { siteId });
  const request = deleteExternal.request({ siteId, sharedSiteType, externalId, serviceId });
  yield* untilEnded(request);
}
