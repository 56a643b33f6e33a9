import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { useLoad } from '@/view/screen/useLoad';

/**
 * Reloads the home's devices, for screens that change them: the stored list may be weeks old, and
 * other members add and move devices too.
 */
export const useLoadDevices = (options: Parameters<typeof useLoad>[1] = {}) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  return useLoad(() => dispatch(awaited(core.actions.device.fetchDevices.request(siteId))), {
    dataKey: siteId,
    when: !!siteId,
    ...options,
  });
};

/** Reloads the home's devices on each visit. `isUnknown`: they haven't been loaded yet. */
export const useLoadDevicesOnFocus = () => {
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const isUnknown = useSelector(
    ({ core: { device } }: AppState) => !!siteId && !device.bySiteId[siteId],
  );
  const load = useLoadDevices({ reloadOnFocus: true });
  return { isUnknown, load };
};
