import { isSignInExpired } from '@/store/domain/appService/answerStatus';
import { askToSignOut } from '@/store/domain/appService/expiredSignIn';
import { useAppDispatch } from '@/store/hooks';
import { useAsk, type Notice } from '@/view/screen/useAsk';

/** Tells of a failure. When the session is over, no new try can succeed: the member is asked to sign out. */
export const useFailure = (toNotice: (error: Error) => Notice) => {
  const dispatch = useAppDispatch();
  const { tell } = useAsk();
  return (error: Error) =>
    isSignInExpired(error) ? dispatch(askToSignOut.request()) : tell(toNotice(error));
};
