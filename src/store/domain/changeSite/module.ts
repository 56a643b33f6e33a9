import { put } from 'typed-redux-saga';

import { latest } from '@/store/runtime/flows';

import { saveSelectedSiteId } from '../../core/site/actions';
import { fetchMain } from '../main/actions';
import { changeSite } from './actions';

/** Goes to another home. The change is done at once; what is shown of the home follows. */
export const changeSiteModule = {
  action: { changeSite },
  saga: [
    latest(changeSite, function* (siteId) {
      yield* put(saveSelectedSiteId(siteId));
      yield* put(fetchMain.request({ isForce: true, forceRefresh: true }));
      return siteId;
    }),
  ],
};
