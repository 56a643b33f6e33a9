import { put, select } from 'typed-redux-saga';

import { selector as siteSelectors } from '../../core/site/selectors';

/**
 * Runs a reading and keeps what it brings under the home that was selected when it left. For a home
 * that the member has left meanwhile nothing is kept. The reading succeeds all the same: other
 * flows wait for it.
 */
export const keepForHome = <Payload, Result>(
  read: (payload: Payload) => Generator<unknown, Result>,
  keep: (homeId: string, result: Result) => { type: string },
) =>
  function* (payload: Payload): Generator<unknown, Result> {
    const homeId = yield* select(siteSelectors.getSelectedSiteId);
    const result = yield* read(payload);
    const isThere = homeId !== null && homeId === (yield* select(siteSelectors.getSelectedSiteId));
    if (isThere) yield* put(keep(homeId, result));
    return result;
  };
