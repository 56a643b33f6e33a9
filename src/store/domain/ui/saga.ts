import { takeLatest, type ForkEffect } from 'redux-saga/effects';
import { put, select } from 'typed-redux-saga';

import { latest } from '@/store/runtime/flows';

import type { CoreRoot } from '../../core/state';
import { drDemandSlice } from '../../energyservice/dr/slices';
import { saveDeviceModelOption, saveDeviceSequenceNumber, showGlobalModal } from './actions';

export const POPUP_ID = { DR: 'dr' } as const;

export const uiSaga: ForkEffect[] = [
  takeLatest(
    saveDeviceSequenceNumber.type,
    function* ({ payload }: ReturnType<typeof saveDeviceSequenceNumber>) {
      const parentId = yield* select((state: CoreRoot) => state.core.site.selectedSiteId);
      if (!parentId) return;
      const item = { id: payload.model, sequenceNumber: payload.sequenceNumber };
      yield* put(saveDeviceModelOption({ parentId, item }));
    },
  ) as ForkEffect,
  latest(showGlobalModal, function* (modal) {
    if (modal.popupId === POPUP_ID.DR) {
      yield* put(drDemandSlice.actions.showDrDialog({ item: modal.popupData ?? {} }));
    }
    return modal;
  }),
];
