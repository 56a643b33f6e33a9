import { useLoad } from '@/view/screen/useLoad';

import { useHomeLink, type LinkedService } from './useHomeLink';

/**
 * `useLoad` for what only the home's link to a service opens. While the link is missing it is what
 * is asked for, by each new try too; the rest follows as soon as it is there, or is a new one.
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
