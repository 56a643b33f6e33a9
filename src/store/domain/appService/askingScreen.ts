import isSame from 'fast-deep-equal';
import { call, race, select, take } from 'typed-redux-saga';

import { getActiveRoute, NavigationService } from '@/platform/navigation';

import { selector as siteSelectors } from '../../core/site/selectors';
import { saveCurrentScreen } from '../ui/actions';

/** The home tab is the same screen for every home. */
function* findPlace(): Generator<unknown, object> {
  const screen = getActiveRoute(NavigationService.getRootState())?.key;
  return { screen, siteId: yield* select(siteSelectors.getSelectedSiteId) };
}

/**
 * Remembers from which screen, and in which home, something is asked. The answer tells whether the
 * member is still there: whoever has left isn't called back.
 */
export function* watchAskingScreen(): Generator<unknown, () => Generator<unknown, boolean>> {
  const asking = yield* findPlace();
  return function* () {
    return isSame(yield* findPlace(), asking);
  };
}

/** Asks for as long as the member waits there. Whoever leaves ends it, and there is no answer. */
export function* whileStaying<Answer>(
  ask: () => Promise<Answer>,
): Generator<unknown, Answer | undefined> {
  const isStillThere = yield* watchAskingScreen();
  const { answer } = yield* race({
    answer: call(ask),
    left: call(function* () {
      do yield* take(saveCurrentScreen);
      while (yield* isStillThere());
    }),
  });
  return answer;
}
