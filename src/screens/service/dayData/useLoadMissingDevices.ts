import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';

/**
 * The devices of a home that somebody shares are read once, with its first day. Those that have come
 * since, in place of a broken one perhaps, are asked for when a service names them. Returns a
 * function that asks again while one of them is still unknown.
 */
export const useLoadMissingDevices = (ids: readonly string[]) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const isUnknown = useSelector((state: AppState) => {
    const devices = core.selectors.device.getDeviceMap(state);
    const isFirstDay = !core.selectors.device.getTouchList(state).length;
    return !isFirstDay && ids.some((id) => !devices[id]);
  });
  const loadUnknown = useCallback(() => {
    if (isUnknown) dispatch(core.actions.device.fetchDevices.request(siteId));
  }, [dispatch, isUnknown, siteId]);
  useEffect(loadUnknown, [loadUnknown]);
  return loadUnknown;
};
