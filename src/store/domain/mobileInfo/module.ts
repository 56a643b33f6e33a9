import { call, putResolve } from 'typed-redux-saga';

import { coreApi } from '@/api/coreApi';
import type { MobileInfo } from '@/api/user';
import { toActionType } from '@/store/runtime/actionTypes';
import { createCacheCaller } from '@/store/runtime/cacheCaller';
import { inOrder, NOTHING } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { updateUser } from '../../core/user/module';
import { getMobileInfo, toMobileInformations } from './mobileInfo';

export const updateMobileInfo = toRequestActions<{ isForce: boolean }, MobileInfo[]>(
  toActionType('mobileInfo', 'domain').UPDATE,
);

const cacheCaller = createCacheCaller(6 * 60 * 60 * 1000);

/** Tells the server on which phones the member uses the app. */
export const mobileInfoModule = {
  action: { updateMobileInfo },
  saga: [
    inOrder(updateMobileInfo, function* ({ isForce }) {
      if (!cacheCaller.isRequestTarget(isForce)) return NOTHING;
      // Also after a failure the next update is due only when the interval has passed.
      cacheCaller.setCache();
      const mobileInfo = yield* call(getMobileInfo);
      // The update replaces the whole list, and another phone may have been added to it.
      const { mobileInformations: userMobileInformations } = yield* call(coreApi.user.fetchUser);
      const mobileInformations = toMobileInformations({ userMobileInformations, mobileInfo });
      yield* putResolve(updateUser.request({ mobileInformations }));
      return mobileInformations;
    }),
  ],
};
