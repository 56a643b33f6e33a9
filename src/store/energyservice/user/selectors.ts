import { createSelector } from '@reduxjs/toolkit';

import { calcRemainingPoint } from '@/store/domain/service/point/points';

import { ENERGYSERVICE_CONSTANT } from '../constant';
import type { UserState } from './slice';

interface Root {
  energyservice: { user: UserState };
}

const { NEED_POINT } = ENERGYSERVICE_CONSTANT.DR.DEMAND.POINT;

const state = ({ energyservice }: Root) => energyservice.user;
const user = (root: Root) => state(root).data;

export const userSelectors = {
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
};
