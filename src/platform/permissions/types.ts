/** "limited", such as access to some of the photos, counts neither as granted nor as refused. */
export type PermissionStatus = 'unavailable' | 'denied' | 'blocked' | 'granted' | 'limited';

export type NotificationKind = 'alert' | 'badge' | 'sound';

export interface NotificationPermission {
  status: PermissionStatus;
  settings: object;
}

/** Checks permissions and asks the member for them. Permissions have the system's own names. */
export interface Permissions {
  /** Returns the permission's status, without asking the member. */
  check: (permission: string) => Promise<PermissionStatus>;
  /** Asks the member where the system still allows it. */
  request: (permission: string) => Promise<PermissionStatus>;
  /** Whether location is switched on for the whole phone. Otherwise Android finds no devices. */
  isLocationOn: () => Promise<boolean>;
  checkNotifications: () => Promise<NotificationPermission>;
  requestNotifications: (kinds: NotificationKind[]) => Promise<NotificationPermission>;
}
