import { takeEvery, type ForkEffect } from 'redux-saga/effects';
import { all, put, select } from 'typed-redux-saga';

import { CORE_CONSTANT } from '../../core/constant';
import { deleteDevice } from '../../core/device/actions';
import { selector as deviceSelectors } from '../../core/device/selectors';

const { ORVEL_MODEL_LIST } = CORE_CONSTANT.DEVICE;

/** The sensors of a deleted hub go with it. */
export const hubDeleteCascadeModule = {
  saga: [
    takeEvery(
      deleteDevice.success.type,
      function* ({ payload }: ReturnType<typeof deleteDevice.success>) {
        const { parentId: siteId, id: hubId, model } = payload;
        if (!ORVEL_MODEL_LIST.some((hub) => hub === model)) return;
        // The member may look at another home by now.
        const sensors = yield* select(deviceSelectors.getTouchList, { siteId });
        yield* all(
          sensors
            .filter(({ parentId }) => parentId === hubId)
            .map(({ id }) => put(deleteDevice.request({ siteId, id }))),
        );
      },
    ) as ForkEffect,
  ],
};
