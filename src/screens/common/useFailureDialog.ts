import { needsNewSignIn } from '@/store/domain/appService/errorStatus';
import { askToSignOut } from '@/store/domain/appService/expiredSignIn';
import { useAppDispatch } from '@/store/hooks';
import { useDialogs, type Notice } from '@/view/screen/useDialogs';

/** Returns a function that shows an error, or asks to sign out if the session has ended. */
export const useFailureDialog = (toNotice: (error: Error) => Notice) => {
  const dispatch = useAppDispatch();
  const { tell } = useDialogs();
  return (error: Error) =>
    needsNewSignIn(error) ? dispatch(askToSignOut.request()) : tell(toNotice(error));
};
