import { addressApi } from './address';
import { dataApi } from './data';
import { deviceApi } from './device';
import { siteApi } from './site';
import { userApi } from './user';

/** The clients that the namespace `core` uses. */
export const coreApi = {
  user: userApi,
  site: siteApi,
  device: deviceApi,
  data: dataApi,
  address: addressApi,
} as const;
