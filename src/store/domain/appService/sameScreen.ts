import isSame from 'fast-deep-equal';
import { call, race, select, take } from 'typed-redux-saga';

import { longBackground } from '@/platform/appState/longBackground';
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
export function* createSameScreenCheck(): Generator<unknown, () => Generator<unknown, boolean>> {
  const asking = yield* findPlace();
  return function* () {
    return isSame(yield* findPlace(), asking);
  };
}

/**
 * The same for an answer that opens something. What was lost in the pocket is asked again on the return,
 * and by then nobody expects a page to come up by itself.
 */
export function* createSameVisitCheck(): Generator<unknown, () => Generator<unknown, boolean>> {
  const isStillThere = yield* createSameScreenCheck();
  const returns = longBackground.getReturns();
  return function* () {
    return longBackground.getReturns() === returns && (yield* isStillThere());
  };
}

/** Asks for as long as the member waits there. Whoever leaves ends it, and there is no answer. */
export function* whileStaying<Answer>(
  ask: () => Promise<Answer>,
): Generator<unknown, Answer | undefined> {
  const isStillThere = yield* createSameScreenCheck();
  const { answer } = yield* race({
    answer: call(ask),
    left: call(function* () {
      do yield* take(saveCurrentScreen);
      while (yield* isStillThere());
    }),
  });
  return answer;
}
