import { Dimensions } from 'react-native';

import type { PushRegistration } from '@/api/notification';
import { readAdapterState } from '@/platform/bluetooth/readAdapterState';
import { device } from '@/platform/device';
import { readCarrier } from '@/platform/device/carrier';
import { readDeviceDetails } from '@/platform/device/details';
import { readRegion } from '@/platform/device/region';
import { getNetworkState } from '@/platform/network';
import { system } from '@/platform/system';

/** In points. A higher status bar means that the screen has a notch. */
const PLAIN_STATUS_BAR = 24;

/** Information about the app and the phone for the helpdesk. Parts that can't be read are null. */
export const appInfoProvider = {
  toAppInfo: async (
    { deviceToken, deviceUniqueId }: Partial<PushRegistration>,
    data: readonly object[],
    statusBarHeight: number,
  ) => ({
    app: await orNull(() => ({ version: device.version, bundleId: readDeviceDetails().bundleId })),
    device: await orNull(() => readPhone(statusBarHeight)),
    net: await orNull(async () => ({
      carrier: await readCarrier(),
      netState: await getNetworkState(),
      bleState: await readAdapterState(),
    })),
    push: { deviceToken, deviceUniqueId },
    data,
  }),
};

const readPhone = (statusBarHeight: number) => {
  const { type } = readDeviceDetails();
  const { width, height } = Dimensions.get('window');
  return {
    brand: device.brand,
    model: device.model,
    os: system.os,
    version: system.version,
    ...readRegion(),
    type,
    isTablet: type === 'Tablet',
    isLandscape: width > height,
    hasNotch: statusBarHeight > PLAIN_STATUS_BAR,
  };
};

const orNull = async <Info>(read: () => Info | Promise<Info>): Promise<Info | null> => {
  try {
    return await read();
  } catch {
    return null;
  }
};
