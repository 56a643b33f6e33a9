import { createReducer } from '@reduxjs/toolkit';
import { call } from 'typed-redux-saga';

import { push } from '@/platform/push';
import { system } from '@/platform/system';
import { toActionType } from '@/store/runtime/actionTypes';
import { latest, NOTHING, on } from '@/store/runtime/flows';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';
import { memberSignedOut } from '@/store/runtime/signedOut';

const actionType = toActionType('badge', 'domain.notification');

const fetchBadge = toRequestActions<void, number>(actionType.FETCH);
const saveBadge = toSaveAction(actionType.SAVE);
const removeBadge = toSaveAction(actionType.REMOVE);

interface Root {
  domain: { notification: { badge: number } };
}

const getBadge = (state: Root) => state.domain.notification.badge;

/** Sets the badge of the app icon, which shows that there is something new, not how much. */
const showOnIcon = (count: 0 | 1) =>
  function* () {
    yield* call(push.setBadge, count);
  };

/** The number of notifications that have arrived in the background. */
export const badgeModule = {
  reducer: createReducer(0, (builder) =>
    builder
      .addCase(fetchBadge.success, (_, { payload }) => payload)
      .addCase(saveBadge, (count) => count + 1)
      .addCase(removeBadge, () => 0),
  ),
  action: { actionType, fetchBadge, saveBadge, removeBadge },
  saga: [
    latest(fetchBadge, function* () {
      if (system.os !== 'ios') return NOTHING;
      return yield* call(push.getBadge);
    }),
    latest(on(saveBadge), showOnIcon(1)),
    latest(on(removeBadge, memberSignedOut), showOnIcon(0)),
  ],
  selector: { getBadge, hasBadge: (state: Root) => getBadge(state) !== 0 },
};
