import { domain } from '@/store/domain';
import { isGone } from '@/store/domain/appService/answerStatus';
import { useAppDispatch } from '@/store/hooks';

/** Says that something was changed or removed elsewhere, and tells whether that is why it failed. */
export const useGoneNotice = () => {
  const dispatch = useAppDispatch();
  return (error: unknown) => isGone(error) && !!dispatch(domain.actions.main.tellGone());
};
