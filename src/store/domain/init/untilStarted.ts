import { take } from 'typed-redux-saga';

import { getActiveRoute, NavigationService } from '@/platform/navigation';

import { saveCurrentScreen } from '../ui/actions';

const isStarting = () => {
  const screen = getActiveRoute(NavigationService.getRootState())?.name;
  return !screen || screen === 'AppLoader';
};

/** Waits for the loader. Until then, nothing else may open a screen or a dialog. */
export function* untilStarted() {
  while (isStarting()) yield* take(saveCurrentScreen);
}
