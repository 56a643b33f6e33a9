import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import { PixelRatio } from 'react-native';

import type { DeviceDetails } from './details.types';

const types = {
  [ExpoDevice.DeviceType.UNKNOWN]: 'unknown',
  [ExpoDevice.DeviceType.PHONE]: 'Handset',
  [ExpoDevice.DeviceType.TABLET]: 'Tablet',
  [ExpoDevice.DeviceType.DESKTOP]: 'Desktop',
  [ExpoDevice.DeviceType.TV]: 'Tv',
};

export const readDeviceDetails = (): DeviceDetails => ({
  appName: Application.applicationName ?? '',
  bundleId: Application.applicationId ?? '',
  modelId: ExpoDevice.modelId ?? ExpoDevice.designName ?? '',
  type: types[ExpoDevice.deviceType ?? ExpoDevice.DeviceType.UNKNOWN],
  name: ExpoDevice.deviceName ?? undefined,
  fontScale: PixelRatio.getFontScale(),
});
