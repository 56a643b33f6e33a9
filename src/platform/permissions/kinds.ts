import { system } from '../system';

/** What the app needs to be allowed. The last three only name an alert. */
export const PERMISSION_TYPES = {
  CAMERA: 'CAMERA',
  PHOTO_LIBRARY: 'PHOTO_LIBRARY',
  BLUETOOTH: 'BLUETOOTH',
  PHOTO_LIBRARY_ADD_ONLY: 'PHOTO_LIBRARY_ADD_ONLY',
  PUSH_NOTIFICATION: 'PUSH_NOTIFICATION',
  CAMERA_AND_STORAGE: 'CAMERA_AND_STORAGE',
  NEARBY_DEVICES: 'NEARBY_DEVICES',
} as const;

export type PermissionType = keyof typeof PERMISSION_TYPES;
export type PhonePermissionType = Exclude<
  PermissionType,
  'PUSH_NOTIFICATION' | 'CAMERA_AND_STORAGE' | 'NEARBY_DEVICES'
>;

/**
 * The system's names of the permissions that a kind takes on this phone, the one that decides first.
 * Since Android 13 the system itself shows the album, and nobody has to be asked. Before Android 12
 * whoever looks for devices over Bluetooth learns where the phone is.
 */
export const toPermissions = (type: PhonePermissionType): string[] => {
  if (system.os === 'ios') return [`ios.permission.${type}`];
  const since = (apiLevel: number) => system.apiLevel >= apiLevel;
  const android = (name: string) => `android.permission.${name}`;
  switch (type) {
    case 'CAMERA':
      return [android('CAMERA')];
    case 'PHOTO_LIBRARY':
      return since(33) ? [] : [android('READ_EXTERNAL_STORAGE')];
    case 'PHOTO_LIBRARY_ADD_ONLY':
      return ['ios.permission.PHOTO_LIBRARY_ADD_ONLY'];
    case 'BLUETOOTH':
      return [
        android(since(29) ? 'ACCESS_FINE_LOCATION' : 'ACCESS_COARSE_LOCATION'),
        ...(since(31) ? [android('BLUETOOTH_SCAN'), android('BLUETOOTH_CONNECT')] : []),
      ];
  }
};
