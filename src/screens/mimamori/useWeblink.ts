import { domain } from '@/store/domain';
import type { WeblinkId } from '@/store/domain/appService/weblink/weblinks';
import { useAppDispatch } from '@/store/hooks';

/** Opens a web page of the utility. */
export const useWeblink = () => {
  const dispatch = useAppDispatch();
  const { weblinkFlow } = domain.actions.appService.weblink.weblink;
  return (weblinkId: WeblinkId) => void dispatch(weblinkFlow({ weblinkId }));
};
