import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';

/**
 * Loads the devices if one of these ids is unknown, for example after a sensor has been replaced.
 * If no sensor is known at all, the request for the day's data brings the devices. Returns a
 * function that loads them again while one is still unknown.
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
