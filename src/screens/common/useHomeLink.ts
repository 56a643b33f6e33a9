import { useSelector, useStore } from 'react-redux';

import { statusOf } from '@/api/responses';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';

const { externalService } = domain.selectors;
const { fetchExternals } = domain.actions.externalService.external;

export type LinkedService = 'enertalk' | 'noritz_2020' | 'purpose_2020' | 'sony_mfl';

/** Whether a service has refused a request, maybe because the home's link is outdated or invalid. */
export const isLinkRefused = (error: unknown) => [401, 403].includes(statusOf(error) ?? 0);

/** The key of the home's link to a service. */
export const useHomeLink = (serviceId: LinkedService) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const getKey = (state: AppState) => externalService[serviceId].getHeaders(state).authKey;
  const key = useSelector(getKey);
  const fetchKey = async () => {
    await dispatch(awaited(fetchExternals.request()));
    return getKey(getState());
  };
  return {
    key,
    fetchKey,
    /**
     * Whether requests were rejected only because another phone has renewed the key. `key` is the
     * new one by then, and whatever depends on it loads again.
     */
    isOutdated: async (errors: unknown[]) => {
      if (!errors.some(isLinkRefused)) return false;
      return getKey(getState()) !== key || (await fetchKey().catch(() => key)) !== key;
    },
  };
};
