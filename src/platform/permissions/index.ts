import {
  check,
  checkNotifications,
  request,
  requestNotifications,
  type Permission,
} from 'react-native-permissions';

import type { Permissions } from './types';

export const permissions = {
  check: (permission) => check(permission as Permission),
  request: (permission) => request(permission as Permission),
  checkNotifications,
  requestNotifications,
} satisfies Permissions;
