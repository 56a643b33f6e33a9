import type { MobileInfo } from '@/api/user';
import { APP_ID } from '@/config/env';
import { readAdapterState } from '@/platform/bluetooth/readAdapterState';
import { device } from '@/platform/device';
import { getAppVersion, getSystemVersion } from '@/platform/device/version';
import { getPermissionStatus } from '@/platform/permissions/checks';
import { PERMISSION_TYPES } from '@/platform/permissions/kinds';
import { system } from '@/platform/system';

/** How many phones the platform keeps of a member. */
const MOBILE_INFO_MAX_LENGTH = 3;

/** The phone that the app runs on, with what registering a device would need. */
export const getMobileInfo = async (): Promise<MobileInfo> => {
  const [bluetoothAuth, cameraAuth, photoLibraryAuth] = await Promise.all(
    [PERMISSION_TYPES.BLUETOOTH, PERMISSION_TYPES.CAMERA, PERMISSION_TYPES.PHOTO_LIBRARY].map(
      getPermissionStatus,
    ),
  );
  return {
    id: device.uniqueId,
    model: device.model,
    os: getSystemVersion(),
    app: {
      id: APP_ID,
      ver: getAppVersion(),
      bluetooth: await readAdapterState(),
      [system.os === 'ios' ? 'bluetooth_auth' : 'coarse_location_auth']: bluetoothAuth!,
      camera_auth: cameraAuth!,
      photo_library_auth: photoLibraryAuth!,
    },
    updatedAt: Math.floor(Date.now() / 1000),
  };
};

/** Of equally old ones the first. */
export const findIndexOfOldestMobileInfo = (phones: readonly MobileInfo[]): number =>
  phones.reduce(
    (oldest, { updatedAt }, index) => (updatedAt < phones[oldest]!.updatedAt ? index : oldest),
    0,
  );

/** The member's phones with this one. A new phone takes the place of the one unseen for longest. */
export const toMobileInformations = ({
  userMobileInformations,
  mobileInfo,
}: {
  userMobileInformations?: readonly MobileInfo[] | null;
  mobileInfo: MobileInfo;
}): MobileInfo[] => {
  const phones = userMobileInformations ?? [];
  const known = phones.findIndex(({ id }) => id === mobileInfo.id);
  if (known < 0 && phones.length < MOBILE_INFO_MAX_LENGTH) return [...phones, mobileInfo];
  const place = known < 0 ? findIndexOfOldestMobileInfo(phones) : known;
  return phones.map((phone, index) => (index === place ? mobileInfo : phone));
};
