import { select } from 'typed-redux-saga';

import { latest } from '@/store/runtime/flows';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { selector as userSelectors } from '../../../core/user/selectors';
import { fetchServices } from './actions';

/** Nothing reads the home's cards yet: the refresh goes on at once. */
export const serviceFlow = [
  latest(fetchServices, function* () {
    const parentId = yield* select(siteSelectors.getSelectedSiteId);
    if (!parentId) throw new Error('No home is selected');
    const userId = yield* select(userSelectors.getUserId);
    return { parentId, userId, item: {}, external: {}, app: {} };
  }),
];
