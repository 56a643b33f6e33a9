import { call, select } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { NavigationService } from '@/platform/navigation';
import type { DialogProps } from '@/store/runtime/dialog';
import { NOTHING, once } from '@/store/runtime/flows';
import { t } from '@/translations';

import { selector as siteSelectors } from '../../core/site/selectors';
import { corvaneLumadexModule } from '../externalService/corvaneLumadex/module';
import { deleteExternal } from '../externalService/external/actions';
import { deletePush } from '../notification/type/push/actions';
import { askConfirm, confirm } from '../uiScreen/dialog';
import { signOut } from './actions';
import { untilEnded } from './outcomes';

const toQuestion = (): DialogProps => ({
  visible: true,
  type: 'INFO',
  title: t('Sign Out'),
  content: t('Do you want to sign out?'),
  buttons: [{ label: t('Cancel') }, { label: t('Confirm'), buttonAction: confirm }],
});

/**
 * Takes the member's traces off the phone. Both farewells to the servers need the session, so it
 * ends only after them, whether or not they were heard.
 */
export const signOutFlow = once(signOut, function* (navigation) {
  if (!(yield* askConfirm(toQuestion()))) return NOTHING;

  const link = yield* select(corvaneLumadexModule.selector.getExternalInfo);
  const { sharedSiteType } = yield* select(siteSelectors.getSelectedSite);
  const { siteId, id: externalId, serviceId } = link;
  yield* untilEnded(
    { ...deletePush, request: deletePush.request() },
    {
      ...deleteExternal,
      request: deleteExternal.request({ siteId, sharedSiteType, externalId, serviceId }),
    },
  );

  const result = yield* call(identity.signOut);
  NavigationService.navigate('Intro');
  return { result, navigation };
});
