import { take } from 'typed-redux-saga';

import { getActiveRoute, NavigationService } from '@/platform/navigation';

import { saveCurrentScreen } from '../ui/actions';

const isStarting = () => {
  const screen = getActiveRoute(NavigationService.getRootState())?.name;
  return !screen || screen === 'AppLoader';
};

/** While the app starts, or asks to be started again, nothing opens, and the loader alone speaks. */
export function* untilStarted() {
  while (isStarting()) yield* take(saveCurrentScreen);
}
