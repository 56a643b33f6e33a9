import { all, put, select } from 'typed-redux-saga';

import { every, on } from '@/store/runtime/flows';

import { deleteDevice } from '../../core/device/actions';
import { isHub } from '../../core/device/models';
import { selector as deviceSelectors } from '../../core/device/selectors';

/** The sensors of a deleted hub go with it. */
export const hubDeleteCascadeModule = {
  saga: [
    every(on(deleteDevice.success), function* ({ parentId: siteId, id: hubId, model }) {
      if (!isHub(model)) return;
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
