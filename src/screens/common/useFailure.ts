import { isSignInExpired } from '@/store/domain/appService/answerStatus';
import { askToSignOut } from '@/store/domain/appService/expiredSignIn';
import { useAppDispatch } from '@/store/hooks';
import { useAsk } from '@/view/screen/useAsk';

import { toSaveFailure } from './dialogs';

/** Nothing leads away from a first profile: when the session is over, no new try can succeed. */
export const useSaveFailure = () => {
  const dispatch = useAppDispatch();
  const { tell } = useAsk();
  return (error: unknown) =>
    isSignInExpired(error) ? dispatch(askToSignOut.request()) : tell(toSaveFailure());
};
