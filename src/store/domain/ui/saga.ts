import type { ForkEffect } from 'redux-saga/effects';
import { put, select } from 'typed-redux-saga';

import { every, latest, on } from '@/store/runtime/flows';

import type { CoreRoot } from '../../core/state';
import { drDemandSlice } from '../../energyservice/dr/slices';
import { saveDeviceModelOption, saveDeviceSequenceNumber, showGlobalModal } from './actions';

export const POPUP_ID = { DR: 'dr' } as const;

export const uiSaga: ForkEffect[] = [
  every(on(saveDeviceSequenceNumber), function* ({ model, sequenceNumber }) {
    const parentId = yield* select((state: CoreRoot) => state.core.site.selectedSiteId);
    if (!parentId) return;
    yield* put(saveDeviceModelOption({ parentId, item: { id: model, sequenceNumber } }));
  }),
  latest(showGlobalModal, function* (modal) {
    if (modal.popupId === POPUP_ID.DR) {
      yield* put(drDemandSlice.actions.showDrDialog({ item: modal.popupData ?? {} }));
    }
    return modal;
  }),
];
