import { createReducer } from '@reduxjs/toolkit';
import { call } from 'typed-redux-saga';

import { coreApi } from '@/api/coreApi';
import { toLocationId, type UserRecord } from '@/api/user';
import { toActionType } from '@/store/runtime/actionTypes';
import { inOrder, latest } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import type { CoreRoot } from '../state';

export interface UserState {
  user: UserRecord;
}

export const initialUserState: UserState = {
  user: {
    sub: '',
    email: '',
    nickname: '',
    customerId: null,
    agreedTermsOfUse: null,
    groupIds: null,
  },
};

export const actionType = toActionType('user', 'core');

export const fetchUser = toRequestActions<void, UserRecord>(actionType.FETCH);
export const updateUser = toRequestActions<Partial<UserRecord>, Partial<UserRecord>>(
  actionType.UPDATE,
  { awaited: true },
);

const getUser = (state: CoreRoot) => state.core.user.user;

export const selector = {
  getUser,
  getUserId: (state: CoreRoot) => getUser(state).sub,
  getLocationIds: (state: CoreRoot) => getUser(state).locationIds,
  getLocationId: (state: CoreRoot) => toLocationId(getUser(state).locationIds),
  getAgreedTermsOfUse: (state: CoreRoot) => getUser(state).agreedTermsOfUse,
  getMobileInformations: (state: CoreRoot) => getUser(state).mobileInformations,
};

/** The signed-in member. */
export const coreUserModule = {
  reducer: createReducer(initialUserState, (builder) =>
    builder
      .addCase(fetchUser.success, (state, { payload }) => {
        state.user = payload;
      })
      .addCase(updateUser.success, (state, { payload }) => {
        Object.assign(state.user, payload);
      }),
  ),
  action: { actionType, fetchUser, updateUser },
  saga: [
    latest(fetchUser, function* () {
      return yield* call(coreApi.user.fetchUser);
    }),
    inOrder(updateUser, function* (changes) {
      return yield* call(coreApi.user.updateUser, changes);
    }),
  ],
  selector,
};
