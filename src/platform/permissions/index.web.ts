import { levers } from '../levers.web';
import type { Permissions, PermissionStatus } from './types';

/** The name that tests use for the notification permission. */
const NOTIFICATIONS = 'notifications';

const statuses = new Map<string, PermissionStatus>();
const answers = new Map<string, PermissionStatus>();
const asked: string[] = [];
let isLocationOn = true;

const check = (permission: string) => statuses.get(permission) ?? 'granted';

const request = (permission: string) => {
  if (check(permission) === 'denied') {
    asked.push(permission);
    statuses.set(permission, answers.get(permission) ?? 'granted');
  }
  return check(permission);
};

/** Simulates the phone's permissions. All are granted until a test says otherwise. */
export const permissions = {
  check: async (permission) => check(permission),
  request: async (permission) => request(permission),
  isLocationOn: async () => isLocationOn,
  checkNotifications: async () => ({ status: check(NOTIFICATIONS), settings: {} }),
  requestNotifications: async () => ({ status: request(NOTIFICATIONS), settings: {} }),
} satisfies Permissions;

const permissionsLevers = {
  /** Sets a permission's status. The name of the notification permission is 'notifications'. */
  set: (permission: string, status: PermissionStatus) => void statuses.set(permission, status),
  /** Sets the status that a permission gets when the system asks the member. */
  answer: (permission: string, status: PermissionStatus) => void answers.set(permission, status),
  /** Switches location on or off for the whole phone. */
  setLocation: (isOn: boolean) => {
    isLocationOn = isOn;
  },
  /** The permissions for which the system has asked the member. */
  asked,
  reset: () => {
    statuses.clear();
    answers.clear();
    asked.length = 0;
    isLocationOn = true;
  },
};

export type PermissionsLevers = typeof permissionsLevers;

levers.permissions = permissionsLevers;
