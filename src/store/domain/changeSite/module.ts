import { put } from 'typed-redux-saga';

import { toActionType } from '@/store/runtime/actionTypes';
import { latest } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { saveSelectedSiteId } from '../../core/site/actions';
import { fetchMain } from '../main/actions';

export const changeSite = toRequestActions<string, string>(
  toActionType('changeSite', 'domain').FETCH,
  { awaited: true },
);

/** Selects another home at once, and then refreshes its data. */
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
