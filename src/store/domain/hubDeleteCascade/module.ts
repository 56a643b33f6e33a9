import { all, put, select } from 'typed-redux-saga';

import { every, on } from '@/store/runtime/flows';

import { CORE_CONSTANT } from '../../core/constant';
import { deleteDevice } from '../../core/device/actions';
import { selector as deviceSelectors } from '../../core/device/selectors';

const { ORVEL_MODEL_LIST } = CORE_CONSTANT.DEVICE;

/** The sensors of a deleted hub go with it. */
export const hubDeleteCascadeModule = {
  saga: [
    every(on(deleteDevice.success), function* ({ parentId: siteId, id: hubId, model }) {
      if (!ORVEL_MODEL_LIST.some((hub) => hub === model)) return;
      // The member may look at another home by now.
      const sensors = yield* select(deviceSelectors.getTouchList, { siteId });
      yield* all(
        sensors
          .filter(({ parentId }) => parentId === hubId)
          .map(({ id }) => put(deleteDevice.request({ siteId, id }))),
      );
    }),
  ],
};
