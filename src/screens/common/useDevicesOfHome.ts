import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { useLoad } from '@/view/screen/useLoad';

/** The start brings the devices of its home only. Those of another one are asked for here. */
export const useDevicesOfHome = () => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? undefined;
  const isUnknown = useSelector(
    ({ core: { device } }: AppState) => !!siteId && !device.bySiteId[siteId],
  );
  const load = useLoad(() => dispatch(awaited(core.actions.device.fetchDevices.request(siteId))), {
    by: siteId,
    when: isUnknown,
  });
  return { isUnknown, load };
};
