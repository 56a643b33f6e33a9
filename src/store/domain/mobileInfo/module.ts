import { call, putResolve, select } from 'typed-redux-saga';

import { createCacheCaller } from '@/store/runtime/cacheCaller';
import { inOrder, NOTHING } from '@/store/runtime/flows';

import { updateUser } from '../../core/user/actions';
import { selector as userSelectors } from '../../core/user/selectors';
import { updateMobileInfo } from './actions';
import { getMobileInfo, toMobileInformations } from './mobileInfo';

const cacheCaller = createCacheCaller(6 * 60 * 60 * 1000);

/** Tells the platform on which phones the member uses the app. */
export const mobileInfoModule = {
  action: { updateMobileInfo },
  saga: [
    inOrder(updateMobileInfo, function* ({ isForce }) {
      if (!cacheCaller.isRequestTarget(isForce)) return NOTHING;
      cacheCaller.setCache();
      const mobileInfo = yield* call(getMobileInfo);
      const userMobileInformations = yield* select(userSelectors.getMobileInformations);
      const mobileInformations = toMobileInformations({ userMobileInformations, mobileInfo });
      yield* putResolve(updateUser.request({ mobileInformations }));
      return mobileInformations;
    }),
  ],
};
