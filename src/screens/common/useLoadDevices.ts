import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { useLoad } from '@/view/screen/useLoad';

/**
 * Asks for the home's devices anew, for whoever changes them: this phone's list may be weeks old, and
 * others of the home add and move devices too.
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

/** The home's devices, as new as this visit. They are unknown until those of another home have come. */
export const useLoadDevicesOnFocus = () => {
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const isUnknown = useSelector(
    ({ core: { device } }: AppState) => !!siteId && !device.bySiteId[siteId],
  );
  const load = useLoadDevices({ reloadOnFocus: true });
  return { isUnknown, load };
};
