import { useStore } from 'react-redux';

import type { DeviceRecord } from '@/api/device';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { UserFacingError } from '@/view/screen/useDialogs';

const { getDeviceMap, getMappedDevices } = core.selectors.device;

/**
 * What a question about a device's way out of the home sets off. A hub takes its sensors along: who
 * reads that it stays reads too which of them have gone by then.
 */
export const useDeviceRemoval = () => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  return (device: DeviceRecord) => {
    const { siteId, id: deviceId } = device;
    const sensors = getMappedDevices(getState(), { siteId, deviceId });
    return async () => {
      try {
        await dispatch(core.actions.device.deleteDevice.request(device));
      } catch (error) {
        const left = getDeviceMap(getState(), { siteId });
        const names = sensors.filter(({ id }) => !left[id]).map(({ name }) => name);
        if (!names.length) throw error;
        throw new UserFacingError(
          t('These have been deleted, the others have not.', { names: names.join('、') }),
        );
      }
    };
  };
};
