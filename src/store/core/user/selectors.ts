import { toLocationId } from '@/api/user';

import type { CoreRoot } from '../state';

const getUser = (state: CoreRoot) => state.core.user.user;

export const selector = {
  getUser,
  getUserId: (state: CoreRoot) => getUser(state).sub,
  getLocationIds: (state: CoreRoot) => getUser(state).locationIds,
  getLocationId: (state: CoreRoot) => toLocationId(getUser(state).locationIds),
  getAgreedTermsOfUse: (state: CoreRoot) => getUser(state).agreedTermsOfUse,
  getMobileInformations: (state: CoreRoot) => getUser(state).mobileInformations,
};
