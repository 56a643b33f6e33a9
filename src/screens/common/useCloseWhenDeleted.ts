import { useEffect } from 'react';

import { NavigationService } from '@/platform/navigation';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

/** Closes the screen when its record was deleted, here or on another phone. */
export const useCloseWhenDeleted = (isGone: boolean, routeKey: string) => {
  const { waitForFocus } = useScreenFocus();
  useEffect(() => {
    // Waits until the member has closed any screen above this one.
    if (isGone) void waitForFocus().then(() => NavigationService.back(routeKey));
  }, [isGone, routeKey, waitForFocus]);
};
