import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { isDeletedOrForbidden } from '@/store/domain/appService/errorStatus';
import { useAppDispatch } from '@/store/hooks';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

/**
 * Says that something was changed or removed elsewhere, and tells whether that is why it failed. Then
 * the page closes on which it was to be changed, or the member leaves it in another way.
 */
export const useChangedElsewhereDialog = (leave?: () => unknown) => {
  const dispatch = useAppDispatch();
  const route = useContext(NavigationRouteContext);
  const { waitForFocus } = useScreenFocus(false);
  const tellGone = async () => {
    await dispatch(domain.actions.main.showChangedElsewhere.request());
    await waitForFocus();
    if (leave) leave();
    else NavigationService.back(route?.key);
  };
  return (error: unknown) => {
    if (!isDeletedOrForbidden(error)) return false;
    void tellGone();
    return true;
  };
};
