import { useEffect, useEffectEvent } from 'react';

import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

/**
 * Closes the screen when its record was deleted, here or on another phone. With `isReported`, a
 * dialog first tells the member that the record was deleted elsewhere.
 */
export const useCloseWhenDeleted = (isGone: boolean, routeKey: string, isReported = false) => {
  const dispatch = useAppDispatch();
  const { waitForFocus } = useScreenFocus();
  const close = useEffectEvent(async () => {
    // Waits until the member has closed any screen above this one.
    await waitForFocus();
    if (isReported) await dispatch(domain.actions.main.showChangedElsewhere.request());
    NavigationService.back(routeKey);
  });
  useEffect(() => {
    if (isGone) void close();
  }, [isGone]);
};
