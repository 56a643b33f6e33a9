import { createReducer } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call, put } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { PushRegistration } from '@/api/notification';
import { logIfBug } from '@/platform/logIfBug';
import { getActiveRoute, NavigationService } from '@/platform/navigation';
import { resetNotificationsFor } from '@/platform/push/memberNotifications';
import { createCacheCaller } from '@/store/runtime/cacheCaller';
import { inOrder, latest, NOTHING, on } from '@/store/runtime/flows';
import { sessionLost } from '@/store/runtime/signedOut';

import { stateSlice } from '../../../../energyservice/app/module';
import { onActionPress } from '../../../contentAction';
import { untilStarted } from '../../../init/untilStarted';
import { fetchLastTimelines } from '../timeline/actions';
import * as action from './actions';
import { showPopup } from './popups';
import { createPushInfo, toDefaultPushInfo } from './pushInfo';
import { registerPhone, untilRegistrationSettled } from './registration';
import { MESSAGES, toAction } from './toAction';

interface PushState {
  token: Partial<PushRegistration>;
}

interface Root {
  domain: { notification: { type: { push: PushState } } };
}

const initialState: PushState = { token: {} };

/** One registration lasts until the app ends or the member signs out. */
const cacheCaller = createCacheCaller();

const getScreen = () => getActiveRoute(NavigationService.getRootState())?.name;

const saga: ForkEffect[] = [
  inOrder(action.registerPush, function* (options) {
    if (!cacheCaller.isRequestTarget(options?.isForce)) return NOTHING;
    // Otherwise a late sign-out of the last member could delete this registration.
    yield* call(untilRegistrationSettled);
    const pushInfo = yield* call(createPushInfo);
    yield* call(registerPhone, pushInfo);
    cacheCaller.setCache();
    return pushInfo;
  }),
  latest(action.deletePush, function* () {
    const pushInfo = toDefaultPushInfo();
    const result: unknown = yield* call(apiClients.notification.deletePush, pushInfo);
    return { pushInfo, result };
  }),
  // Deletes the push token, which remains if the phone was offline when the session ended.
  latest(on(sessionLost), function* () {
    yield* call(resetNotificationsFor, null);
  }),
  latest(action.pushPostAction, function* ({ payload }) {
    yield* untilStarted();
    const actionData = toAction(payload);
    const screen = actionData.actionUrl ? undefined : actionData.actionDisplayId;
    // Tabs load their data when they open, and this one is open already.
    if (screen && screen === getScreen()) {
      if (screen === MESSAGES) yield* put(fetchLastTimelines.request());
      yield* put(stateSlice.actions.focus({ screen }));
    }
    onActionPress({ actionData }).catch(logIfBug);
    yield* showPopup(payload);
  }),
];

/** Registers the phone for push notifications, and performs the action of a tapped one. */
export const pushModule = {
  reducer: createReducer(initialState, (builder) =>
    builder
      .addCase(action.registerPush.success, (state, { payload }) => {
        state.token = payload;
      })
      .addCase(action.deletePush.success, (state) => {
        state.token = {};
      }),
  ),
  action,
  saga,
  selector: { getToken: (state: Root) => state.domain.notification.type.push.token },
};
