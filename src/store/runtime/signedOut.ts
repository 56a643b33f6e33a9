import { createAction, type Action, type PayloadAction } from '@reduxjs/toolkit';

import { toActionType, toRequestTypes } from './actionTypes';

/**
 * The types of the sign-out. They stand here because its success concerns the whole store: the
 * tree is replaced, running flows end, and caches forget the member who left.
 */
export const SIGN_OUT = toRequestTypes(toActionType('main', 'domain').typePrefix, 'SIGN_OUT');

/** A session is gone without a sign-out. It does to the store what a sign-out does. */
export const sessionLost = createAction('store/SESSION_ENDED');

/** Every end of a session: `every(on(memberSignedOut), …)` follows it. */
export const memberSignedOut = {
  match: (action: Action): action is PayloadAction<unknown> =>
    action.type === SIGN_OUT.SUCCESS || sessionLost.match(action),
};

/** A session stands, old or new. Whoever it belongs to, by their id, finds nobody else's state. */
export const memberArrived = createAction<string>('store/MEMBER_ARRIVED');
