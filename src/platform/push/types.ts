type Data = Record<string, unknown>;

/** A notification as it reaches the app. */
export interface PushNotification {
  /** The record that a message carries. */
  data?: Data;
  /** The record that a notification of the phone itself carries. */
  userInfo?: Data;
  /** The app was in front when it arrived. */
  foreground: boolean;
  /** The member has tapped it. */
  userInteraction: boolean;
}

/** A notification that the phone shows by itself. */
export interface LocalPushParams {
  title: string;
  message: string;
  /** When it is shown. */
  date: Date | number;
  userInfo?: Data;
}

export interface PushListeners {
  /** The phone has a token, or a new one. */
  onRegister: () => void;
  onNotification: (notification: PushNotification) => void;
}

export interface Push {
  /** The token under which messages reach this phone. Rejects while there is none. */
  getToken: () => Promise<string>;
  createDefaultChannel: () => Promise<void>;
  /** Reports from now on to these listeners alone, the tap that has started the app among it. */
  listen: (listeners: PushListeners) => Promise<void>;
  /** The number on the app's icon. Only iPhones have one: Android marks it by what lies in its tray. */
  getBadge: () => Promise<number>;
  setBadge: (count: number) => Promise<void>;
  schedule: (notification: LocalPushParams) => Promise<void>;
  /**
   * Nothing reaches the phone any more, and what it holds or shows is gone, a tap that nobody has
   * heard of among it. The next listener gets
   * another token. Rejects when the old one can't be given up, for want of a line.
   */
  unregister: () => Promise<void>;
}
