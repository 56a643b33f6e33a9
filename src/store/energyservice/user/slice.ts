import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { DermsUser } from '@/api/energyservice/user';

import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';

type Operation =
  | 'fetchUser'
  | 'createUser'
  | 'updateUserTerms'
  | 'updateUserAddress'
  | 'updateUserMemberType'
  | 'initialUser';

export interface UserState extends Record<Operation, AsyncState> {
  data: Partial<DermsUser>;
  address: object;
}

const initialState: UserState = {
  data: {},
  address: {},
  fetchUser: initialAsyncState,
  createUser: initialAsyncState,
  updateUserTerms: initialAsyncState,
  updateUserAddress: initialAsyncState,
  updateUserMemberType: initialAsyncState,
  initialUser: initialAsyncState,
};

const writeUser = (state: UserState, { payload }: PayloadAction<DermsUser | undefined>) => {
  state.data = payload ?? {};
};

const writeUserAndAddress = (
  state: UserState,
  { payload }: PayloadAction<{ user: DermsUser; address: object }>,
) => {
  state.data = payload.user;
  state.address = payload.address;
};

export const userSlice = createSlice({
  name: 'energyservice.user',
  initialState,
  reducers: {
    saveUser: writeUser,
    saveAddress: (state, { payload }: PayloadAction<object>) => {
      state.address = payload;
    },
    ...createAsyncReducers<
      'fetchUser',
      { userId?: string } | undefined,
      DermsUser | undefined,
      UserState
    >({ name: 'fetchUser', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'createUser', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserTerms', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserMemberType', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserAddress', successReducer: writeUserAndAddress }),
    ...createAsyncReducers({ name: 'initialUser', successReducer: writeUserAndAddress }),
  },
});
