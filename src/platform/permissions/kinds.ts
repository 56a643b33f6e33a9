import { system } from '../system';

/** The permissions that the app needs. The last three only name an alert. */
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
 * Returns the system's names of the permissions that a type needs on this phone.
 * `getPermissionStatus` only checks the first one. Since Android 13 (API level 33), the system
 * shows the album itself, which needs no permission. On Android, searches over Bluetooth need the
 * location permission.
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
