import { useLoad } from '@/view/screen/useLoad';

import { useHomeLink, type LinkedService } from './useHomeLink';

/**
 * `useLoad` for data that need the home's link to a service. Without a link, each attempt loads the
 * link first. The data load when the link has loaded or changed.
 */
export const useLinkedLoad = (
  serviceId: LinkedService,
  fetch: () => unknown,
  { dataKey, ...options }: NonNullable<Parameters<typeof useLoad>[1]> = {},
) => {
  const { key, fetchKey, isOutdated } = useHomeLink(serviceId);
  const ask = async () => {
    if (!key && !(await fetchKey())) throw new Error('The home has no link to the service');
    if (!key) return;
    try {
      await fetch();
    } catch (error) {
      if (!(await isOutdated([error]))) throw error;
    }
  };
  return useLoad(ask, { ...options, dataKey: `${dataKey} ${key}` });
};
