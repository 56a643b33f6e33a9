import { createReducer } from '@reduxjs/toolkit';
import { call } from 'typed-redux-saga';

import { coreApi } from '@/api/coreApi';
import { inOrder, latest } from '@/store/runtime/flows';

import * as action from './actions';
import { selector } from './selectors';
import { initialUserState } from './state';

const { fetchUser, updateUser } = action;

const reducer = createReducer(initialUserState, (builder) =>
  builder
    .addCase(fetchUser.success, (state, { payload }) => {
      state.user = payload;
    })
    .addCase(updateUser.success, (state, { payload }) => {
      Object.assign(state.user, payload);
    }),
);

const saga = [
  latest(fetchUser, function* () {
    return yield* call(coreApi.user.fetchUser);
  }),
  inOrder(updateUser, function* (changes) {
    return yield* call(coreApi.user.updateUser, changes);
  }),
];

export const coreUserModule = { reducer, action, saga, selector };
