import { core } from '@/store/core';
import { createAppStore } from '@/store/createAppStore';

const { fetchFirmwareVersion, fetchDeviceStatusOfFirmwareVersion } = core.actions.device;
const { hasNewFirmware, notUpdatable } = core.selectors.device;

test.each([
  ['1.0', '1.1', false, true, false],
  ['1.2', '1.1', false, true, false],
  ['1.0', '1.1', true, true, true],
  ['1.1', '1.1', false, false, true],
  ['', '1.1', false, false, true],
  ['1.0', '', false, false, true],
  ['1.0', undefined, false, false, true],
])(
  'firmware %s with latest version %s and isUpdating %s: has an update: %s, cannot be updated: %s',
  (currentFirmware, max, isUpdating, isNew, isStuck) => {
    const { store } = createAppStore();
    const [parentId, id] = ['s1', 'd1'];
    const status = { id, currentFirmware, isUpdating, requestFirmware: '' };
    store.dispatch(fetchDeviceStatusOfFirmwareVersion.success({ parentId, item: status }));
    if (max !== undefined) {
      store.dispatch(fetchFirmwareVersion.success({ parentId, item: { deviceId: id, max } }));
    }
    const device = { siteId: parentId, deviceId: id };
    expect(hasNewFirmware(store.getState(), device)).toBe(isNew);
    expect(notUpdatable(store.getState(), device)).toBe(isStuck);
  },
);
