import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { call, select } from 'typed-redux-saga';

import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import type { DermsUser } from '@/api/energyservice/user';
import { statusOf } from '@/api/responses';
import {
  createAsyncReducers,
  initialAsyncState,
  type AsyncState,
} from '@/store/runtime/asyncReducers';
import { latest } from '@/store/runtime/flows';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { calcRemainingPoint } from '../../domain/service/point/points';
import { createAsyncSagas, suppressErrorDialog } from '../asyncSagas';
import { ENERGYSERVICE_CONSTANT } from '../constant';

type Operation =
  | 'fetchUser'
  | 'createUser'
  | 'updateUserTerms'
  | 'updateUserAddress'
  | 'updateUserMemberType'
  | 'initialUser';

interface UserState extends Record<Operation, AsyncState> {
  data: Partial<DermsUser>;
  /** The server has responded that it doesn't know the member. */
  isUnknown: boolean;
  address: object;
}

const initialState: UserState = {
  data: {},
  isUnknown: false,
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
  state.isUnknown = false;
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
    >({
      name: 'fetchUser',
      successReducer: writeUser,
      failureReducer: (state, { error }) => {
        if (statusOf(error) === 404) state.isUnknown = true;
      },
    }),
    ...createAsyncReducers({ name: 'createUser', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserTerms', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserMemberType', successReducer: writeUser }),
    ...createAsyncReducers({ name: 'updateUserAddress', successReducer: writeUserAndAddress }),
    ...createAsyncReducers({ name: 'initialUser', successReducer: writeUserAndAddress }),
  },
});

interface Root {
  energyservice: { user: UserState };
}

const { NEED_POINT } = ENERGYSERVICE_CONSTANT.DR.DEMAND.POINT;
const { getProxyDermsHeader, getWebViewId } = corvaneLumadexModule.selector;

const state = ({ energyservice }: Root) => energyservice.user;
const user = (root: Root) => state(root).data;

/** The member's record in the energy service, with the points. */
export const userModule = {
  slice: userSlice,
  saga: createAsyncSagas(userSlice.actions, [
    {
      pattern: userSlice.actions.fetchUser.type,
      takeForkEffect: latest,
      *worker({ payload }) {
        const userId = payload?.userId ?? (yield* select(getWebViewId));
        const headers = yield* select(getProxyDermsHeader);
        return yield* call(energyserviceApi.user.fetchUser, headers, userId);
      },
      errorHandler: suppressErrorDialog,
    },
  ]),
  selector: {
    state,
    user,
    userId: (root: Root) => user(root).userId,
    memberType: (root: Root) => user(root).memberType,
    addInfo: (root: Root) => user(root).addInfo,
    address: (root: Root) => state(root).address,
    updateTermsState: (root: Root) => state(root).updateUserTerms,
    fetchUserLoading: (root: Root) => state(root).fetchUser.loading,
    pointData: createSelector(user, ({ curPoint }) => ({
      curPoint,
      remainingPoint: calcRemainingPoint({ need: NEED_POINT.DEFAULT, have: curPoint }),
    })),
  },
};
