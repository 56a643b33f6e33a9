import { call, put, select } from 'typed-redux-saga';

import { performRace } from '../../../../energyservice/asyncSagas';
import { drDemandSelectors } from '../../../../energyservice/dr/selectors';
import { drDemandSlice } from '../../../../energyservice/dr/slices';
import { fetchMissingWebViewId } from '../../../externalService/corvaneLumadex/fetchMissingWebViewId';
import type { PushPayload } from './actions';

const { fetchDrDemandsForPopup, showDrDialog } = drDemandSlice.actions;

/** Shows the challenge that a reminder was about, if it still exists. */
function* showChallenge(data: unknown) {
  const { drDemandId = '', start } = (data ?? {}) as { drDemandId?: string; start?: number };
  if (!start) return;
  yield* fetchMissingWebViewId();
  try {
    yield* call(performRace, fetchDrDemandsForPopup, { selectedDate: start });
  } catch {
    return;
  }
  const item = (yield* select(drDemandSelectors.drDemandMap))[drDemandId];
  if (item) yield* put(showDrDialog({ item }));
}

const popups: Record<string, (data: unknown) => Generator> = { dr: showChallenge };

/** Shows the dialog that a notification requests above the opened screen. */
export function* showPopup({ popupId = '', popupData }: PushPayload) {
  if (Object.hasOwn(popups, popupId)) yield* call(popups[popupId]!, popupData);
}
