import { getActiveRoute, NavigationService } from '@/platform/navigation';

const getScreen = () => getActiveRoute(NavigationService.getRootState())?.key;

/**
 * Remembers the screen from which something is asked. The answer tells whether the member is still
 * there: whoever has left isn't called back.
 */
export const watchAskingScreen = () => {
  const asking = getScreen();
  return () => getScreen() === asking;
};
