import { requireOptionalNativeModule } from 'expo';
import {
  check,
  checkNotifications,
  request,
  requestMultiple,
  requestNotifications,
  type Permission,
} from 'react-native-permissions';

import type { Permissions } from './types';

const EXACT_PLACE = 'android.permission.ACCESS_FINE_LOCATION';
const ROUGH_PLACE = 'android.permission.ACCESS_COARSE_LOCATION';

/** What `expo-location` brings to Android. Its own code is made for apps that ask where they are. */
const location = requireOptionalNativeModule<{ hasServicesEnabledAsync: () => Promise<boolean> }>(
  'ExpoLocation',
);

export const permissions = {
  check: (permission) => check(permission as Permission),
  request: async (permission) => {
    if (permission !== EXACT_PLACE) return request(permission as Permission);
    // Since Android 12 a question for the exact place alone may never reach the member.
    return (await requestMultiple([EXACT_PLACE, ROUGH_PLACE]))[EXACT_PLACE];
  },
  isLocationOn: async () => (await location?.hasServicesEnabledAsync()) ?? true,
  checkNotifications,
  requestNotifications,
} satisfies Permissions;
