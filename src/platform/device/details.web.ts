import { settings } from '@/config/settings';

import type { DeviceDetails } from './details.types';

export const readDeviceDetails = (): DeviceDetails => ({
  appName: 'lumadex',
  bundleId: settings.appId,
  modelId: 'browser',
  type: 'Handset',
  fontScale: 1,
});
