import { createAction, type Action, type PayloadAction } from '@reduxjs/toolkit';

import { toActionType, toRequestTypes } from './actionTypes';

/**
 * The action types of the sign-out. They are defined here because its success resets the whole
 * store, cancels running flows and clears caches.
 */
export const SIGN_OUT = toRequestTypes(toActionType('main', 'domain').typePrefix, 'SIGN_OUT');

/** Dispatched when a session has ended without a sign-out. The effect on the store is the same. */
export const sessionLost = createAction('store/SESSION_ENDED');

/** Matches every end of a session: `every(on(memberSignedOut), …)` reacts to it. */
export const memberSignedOut = {
  match: (action: Action): action is PayloadAction<unknown> =>
    action.type === SIGN_OUT.SUCCESS || sessionLost.match(action),
};

/** Dispatched with the member's id at a start or after a sign-in. Resets another member's state. */
export const memberArrived = createAction<string>('store/MEMBER_ARRIVED');
