import { put } from 'typed-redux-saga';

import { once } from '@/store/runtime/flows';
import { t } from '@/translations';

import { askUntilAnswered } from '../uiScreen/dialog';
import { fetchMain, readHomes, showChangedElsewhere } from './actions';

/**
 * Another phone was quicker: no new try can succeed. The home is read anew only when the member has
 * read that, since the page of what is gone closes then.
 */
export const changedElsewhereFlow = once(showChangedElsewhere, function* () {
  yield* askUntilAnswered({
    visible: true,
    type: 'INFO',
    title: t('Changed elsewhere'),
    content: t('This was changed or removed elsewhere.'),
    buttons: [{ label: t('Confirm') }],
  });
  yield* put(readHomes());
  yield* put(fetchMain.request({ isForce: true, forceRefresh: true }));
});
