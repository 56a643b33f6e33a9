import { useSelector, useStore } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { useLoad } from '@/view/screen/useLoad';

const { externalService } = domain.selectors;
const { fetchExternals } = domain.actions.externalService.external;

export type LinkedService = 'enertalk' | 'noritz_2020' | 'purpose_2020' | 'sony_mfl';

/**
 * `useLoad` for what only the home's link to a service opens. While the link is missing it is what
 * is asked for, by each new try too; the rest follows as soon as it is there, or is a new one.
 */
export const useLinkedLoad = (
  serviceId: LinkedService,
  fetch: () => unknown,
  { by, ...options }: NonNullable<Parameters<typeof useLoad>[1]> = {},
) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const getLink = (state: AppState) => externalService[serviceId].getHeaders(state).authKey;
  const link = useSelector(getLink);
  const fetchLink = async () => {
    await dispatch(awaited(fetchExternals.request()));
    if (!getLink(getState())) throw new Error('The home has no link to the service');
  };
  return useLoad(link ? fetch : fetchLink, { ...options, by: `${by} ${link}` });
};
