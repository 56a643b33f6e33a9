import type { PushRegistration } from '@/api/notification';
import { APP_ID } from '@/config/env';
import { device } from '@/platform/device';
import { readCarrier } from '@/platform/device/carrier';
import { readDeviceDetails } from '@/platform/device/details';
import { push } from '@/platform/push';
import { system } from '@/platform/system';

export const toPushPlaform = (): PushRegistration['platform'] =>
  system.os === 'ios' ? 'FCM_IOS' : 'FCM_ANDROID';

/** Returns what identifies this phone on the server. */
export const toDefaultPushInfo = () => ({ deviceUniqueId: device.uniqueId, appId: APP_ID });

/** Returns the phone's details for the server, even if there is no push token. */
export const getDeviceInfoParams = async () => {
  const { appName, bundleId, modelId, type, name, fontScale } = readDeviceDetails();
  return {
    deviceId: device.uniqueId,
    pushToken: await push.getToken().catch(() => undefined),
    deviceInfo: {
      appName,
      appVersion: device.version,
      deviceBrand: device.brand,
      bildNumber: device.buildNumber,
      bundleid: bundleId,
      carrier: (await readCarrier()) ?? undefined,
      deviceId: modelId,
      deviceType: type,
      deviceName: name,
      fontScale,
    },
  };
};

export const createPushInfo = async (): Promise<PushRegistration> => {
  const deviceInfo = await getDeviceInfoParams();
  return {
    appId: deviceInfo.deviceInfo.bundleid,
    deviceToken: deviceInfo.pushToken,
    deviceUniqueId: deviceInfo.deviceId,
    platform: toPushPlaform(),
    deviceInfo,
  };
};
