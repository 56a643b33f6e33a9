import { all, put, putResolve, select } from 'typed-redux-saga';

import type { DeviceRecord } from '@/api/device';
import { toMap } from '@/store/runtime/collections';
import { every, on } from '@/store/runtime/flows';
import { awaited } from '@/store/runtime/requestActions';

import { deleteDevice, fetchDevice, fetchDevices } from '../../core/device/actions';
import { isHub } from '../../core/device/models';
import { selector as deviceSelectors } from '../../core/device/selectors';

/** The sensors of a deleted hub go with it. */
export const hubDeleteCascadeModule = {
  saga: [
    every(on(deleteDevice.success), function* ({ parentId: siteId, id: hubId, model }) {
      if (!isHub(model)) return;
      // The member may look at another home by now.
      const sensors = (yield* select(deviceSelectors.getTouchList, { siteId })).filter(
        ({ parentId }) => parentId === hubId,
      );
      // On a slow line they would stand there as free ones until the last answer.
      const devices = yield* select(deviceSelectors.getDeviceList, { siteId });
      const item = toMap(devices.filter((device) => !sensors.includes(device)));
      yield* put(fetchDevices.success({ parentId: siteId, item }));
      yield* all(sensors.map(remove));
    }),
  ],
};

function* remove(sensor: DeviceRecord) {
  const { siteId, id } = sensor;
  try {
    yield* putResolve(awaited(deleteDevice.request({ siteId, id })));
  } catch {
    // It still belongs to the home, now without a hub.
    yield* put(fetchDevice.success({ parentId: siteId, item: sensor }));
  }
}
