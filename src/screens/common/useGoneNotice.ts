import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { isGone } from '@/store/domain/appService/answerStatus';
import { useAppDispatch } from '@/store/hooks';
import { usePresence } from '@/view/screen/usePresence';

/**
 * Says that something was changed or removed elsewhere, and tells whether that is why it failed. Then
 * the page closes on which it was to be changed, or the member leaves it in another way.
 */
export const useGoneNotice = (leave?: () => unknown) => {
  const dispatch = useAppDispatch();
  const route = useContext(NavigationRouteContext);
  const { untilPresent } = usePresence(false);
  const tellGone = async () => {
    await dispatch(domain.actions.main.tellGone.request());
    await untilPresent();
    if (leave) leave();
    else NavigationService.back(route?.key);
  };
  return (error: unknown) => {
    if (!isGone(error)) return false;
    void tellGone();
    return true;
  };
};
