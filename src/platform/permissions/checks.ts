import { permissions } from '.';
import { system } from '../system';
import {
  PERMISSION_TYPES,
  toPermissions,
  type PermissionType,
  type PhonePermissionType,
} from './kinds';
import type { NotificationKind, PermissionStatus } from './types';

/** Whether the member may be asked; they may unless this says otherwise. */
export interface CheckOptions {
  request?: boolean;
}

export interface PermissionResult {
  isGranted: boolean;
  /** Whose alert tells the member what to do. */
  type?: PermissionType;
}

export const getPermissionStatus = (type: PhonePermissionType) => decide(type, permissions.check);

export const requestPermission = (type: PhonePermissionType) => decide(type, permissions.request);

const decide = async (
  type: PhonePermissionType,
  ask: (permission: string) => Promise<PermissionStatus>,
): Promise<PermissionStatus> => {
  const [first] = toPermissions(type);
  return first ? ask(first) : 'granted';
};

export const getNotificationPermissionStatus = () => permissions.checkNotifications();

export const requestNotificationPermission = (
  kinds: NotificationKind[] = ['alert', 'badge', 'sound'],
) => permissions.requestNotifications(kinds);

export const checkPermissionStatus = (status: PermissionStatus) => ({
  isUnavailable: status === 'unavailable',
  isDenied: status === 'denied',
  isBlocked: status === 'blocked',
  isGranted: status === 'granted',
});

const { CAMERA, CAMERA_AND_STORAGE, PHOTO_LIBRARY, BLUETOOTH, NEARBY_DEVICES, PUSH_NOTIFICATION } =
  PERMISSION_TYPES;

/** The first iOS that asks before an app uses Bluetooth, and the first Android that asks at all. */
const ASKS_SINCE = { ios: 13, android: 23 };

export const permissionChecks = {
  checkCameraPermission: (options?: CheckOptions) => checkType(CAMERA, options),

  checkCameraAndStoragePermission: async (options?: CheckOptions): Promise<PermissionResult> => {
    if (system.os === 'ios') return checkType(CAMERA, options);
    for (const type of [CAMERA, PHOTO_LIBRARY]) {
      const { isGranted } = await checkType(type, options);
      if (!isGranted) return { isGranted, type: CAMERA_AND_STORAGE };
    }
    return { isGranted: true };
  },

  checkPhotoLibraryPermission: async (options?: CheckOptions): Promise<PermissionResult> => {
    const result = await checkType(PHOTO_LIBRARY, options);
    if (result.isGranted) return result;
    return system.os === 'ios'
      ? checkType(PERMISSION_TYPES.PHOTO_LIBRARY_ADD_ONLY, options)
      : { isGranted: false, type: PHOTO_LIBRARY };
  },

  checkBluetoothPermission: async (options?: CheckOptions): Promise<PermissionResult> =>
    system.apiLevel < ASKS_SINCE[system.os] ? { isGranted: true } : checkType(BLUETOOTH, options),

  checkNotificationPermissions: async (options?: CheckOptions): Promise<PermissionResult> => {
    const result = await checkOne({
      read: async () => (await getNotificationPermissionStatus()).status,
      ask: async () => (await requestNotificationPermission()).status,
      type: PUSH_NOTIFICATION,
      options,
    });
    // There is nothing that the member could switch on.
    return result.isUnavailable ? { isGranted: false } : toResult(result);
  },
};

/** Every permission that a kind takes; the first that is missing decides. */
const checkType = async (
  type: PhonePermissionType,
  options?: CheckOptions,
): Promise<PermissionResult> => {
  for (const permission of toPermissions(type)) {
    const result = await checkOne({
      read: () => permissions.check(permission),
      ask: () => permissions.request(permission),
      // Android asks about the place and about devices apart: members refuse one of them.
      type: permission.startsWith('android.permission.BLUETOOTH_') ? NEARBY_DEVICES : type,
      options,
    });
    if (!result.isGranted) return toResult(result);
  }
  return { isGranted: true };
};

interface Check {
  read: () => Promise<PermissionStatus>;
  ask: () => Promise<PermissionStatus>;
  type: PermissionType;
  options?: CheckOptions;
}

const checkOne = async ({ read, ask, type, options: { request = true } = {} }: Check) => {
  const found = await read();
  const status = found === 'denied' && request ? await ask() : found;
  return { ...checkPermissionStatus(status), type };
};

const toResult = ({
  isGranted,
  isUnavailable,
  isDenied,
  isBlocked,
  type,
}: Awaited<ReturnType<typeof checkOne>>): PermissionResult => ({
  isGranted,
  ...((isUnavailable || isDenied || isBlocked) && { type }),
});
