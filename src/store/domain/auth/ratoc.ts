import { combineReducers, createReducer, createSelector } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call, select } from 'typed-redux-saga';

import { RatocAuth, ratocPassword } from '@/api/ratoc';
import { toActionType } from '@/store/runtime/actionTypes';
import { latest } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import type { CoreRoot } from '../../core/state';
import { selector as userSelectors } from '../../core/user/module';

export const actionType = { ratoc: toActionType('ratoc', 'domain.auth') };

/** A member's account at RATOC, the maker of the infrared controllers. */
export interface RatocCredential {
  /** The member's id in this app. */
  id: string;
  email: string;
}

const awaited = { awaited: true } as const;

export const ratocSignIn = toRequestActions<{ email: string; password: string }, RatocCredential>(
  actionType.ratoc.CREATE,
  awaited,
);
export const ratocSignOut = toRequestActions<void, { id: string }>(
  actionType.ratoc.DELETE,
  awaited,
);

type RatocState = Record<string, RatocCredential>;
type Root = CoreRoot & { domain: { auth: { ratoc: RatocState } } };

const initialState: RatocState = {};

const reducer = createReducer(initialState, (builder) =>
  builder
    .addCase(ratocSignIn.success, (state, { payload }) => {
      state[payload.id] = payload;
    })
    .addCase(ratocSignOut.success, (state, { payload: { id } }) =>
      // A new object, so that `getRatocAuth` notices that the password has been deleted.
      state[id] ? { ...state, [id]: { ...state[id] } } : state,
    ),
);

const noCredential: Partial<RatocCredential> = {};

/** The member's account, with the password if it is still on this phone. */
const getRatocAuth = createSelector(
  [(state: Root) => state.domain.auth.ratoc, userSelectors.getUserId],
  (accounts, id): Partial<RatocCredential> & { password?: string } => {
    const password = ratocPassword.get(id);
    return { ...(accounts[id] ?? noCredential), ...(accounts[id] && password && { password }) };
  },
);

const saga: ForkEffect[] = [
  latest(ratocSignIn, function* ({ email, password }) {
    const id = yield* select(userSelectors.getUserId);
    yield* call(RatocAuth(id).signIn, email, password);
    yield* call(ratocPassword.set, id, password);
    return { id, email };
  }),
  latest(ratocSignOut, function* () {
    const id = yield* select(userSelectors.getUserId);
    yield* call(RatocAuth(id).signOut);
    yield* call(ratocPassword.remove, id);
    return { id };
  }),
];

/** Accounts at other companies. A sign-out keeps them, one for each member. */
export const authModule = {
  reducer: combineReducers({ ratoc: reducer }),
  action: { ratocSignIn, ratocSignOut },
  saga,
  selector: { getRatocAuth },
};
