import { needsNewSignIn } from '@/store/domain/appService/errorStatus';
import { askToSignOut } from '@/store/domain/appService/expiredSignIn';
import { useAppDispatch } from '@/store/hooks';
import { useDialogs, type Notice } from '@/view/screen/useDialogs';

/** Tells of a failure. When the session is over, no new try can succeed: the member is asked to sign out. */
export const useFailure = (toNotice: (error: Error) => Notice) => {
  const dispatch = useAppDispatch();
  const { tell } = useDialogs();
  return (error: Error) =>
    needsNewSignIn(error) ? dispatch(askToSignOut.request()) : tell(toNotice(error));
};
