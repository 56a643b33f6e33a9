import { useEffect } from 'react';

import { NavigationService } from '@/platform/navigation';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

/** Closes the screen when what it is about has gone, here or on another phone. */
export const useCloseWhenDeleted = (isGone: boolean, routeKey: string) => {
  const { waitForFocus } = useScreenFocus();
  useEffect(() => {
    // Whoever reads a message by now keeps it open.
    if (isGone) void waitForFocus().then(() => NavigationService.back(routeKey));
  }, [isGone, routeKey, waitForFocus]);
};
