import { useEffect } from 'react';

import { NavigationService } from '@/platform/navigation';
import { usePresence } from '@/view/screen/usePresence';

/** Closes the screen when what it is about has gone, here or on another phone. */
export const useGoodbye = (isGone: boolean, routeKey: string) => {
  const { untilPresent } = usePresence();
  useEffect(() => {
    // Whoever reads a message by now keeps it open.
    if (isGone) void untilPresent().then(() => NavigationService.back(routeKey));
  }, [isGone, routeKey, untilPresent]);
};
