import { put, select } from 'typed-redux-saga';

import { every, latest, on } from '@/store/runtime/flows';

import type { CoreRoot } from '../../core/state';
import { drDemandSlice } from '../../energyservice/dr/slices';
import * as action from './actions';
import { uiReducer } from './reducer';
import { uiSelectors } from './selectors';

const POPUP_ID = { DR: 'dr' } as const;

/** The state that screens keep after they have been closed. */
export const uiModule = {
  reducer: uiReducer,
  action,
  saga: [
    every(on(action.saveDeviceSequenceNumber), function* ({ model, sequenceNumber }) {
      const parentId = yield* select((state: CoreRoot) => state.core.site.selectedSiteId);
      if (!parentId) return;
      yield* put(action.saveDeviceModelOption({ parentId, item: { id: model, sequenceNumber } }));
    }),
    latest(action.showGlobalModal, function* (modal) {
      if (modal.popupId === POPUP_ID.DR) {
        yield* put(drDemandSlice.actions.showDrDialog({ item: modal.popupData ?? {} }));
      }
      return modal;
    }),
  ],
  selector: uiSelectors,
};
