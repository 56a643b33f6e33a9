type Data = Record<string, unknown>;

/** A notification as it reaches the app. */
export interface PushNotification {
  /** The data of a message from the server. */
  data?: Data;
  /** The data of a notification that the phone itself has scheduled. */
  userInfo?: Data;
  /** Whether the app was in the foreground when the notification arrived. */
  foreground: boolean;
  /** Whether the member has tapped the notification. */
  userInteraction: boolean;
}

/** A notification that the phone shows at a given time. */
export interface LocalPushParams {
  title: string;
  message: string;
  /** When it is shown. */
  date: Date | number;
  userInfo?: Data;
}

export interface PushListeners {
  /** Called when the phone has a token or gets a new one. */
  onRegister: () => void;
  onNotification: (notification: PushNotification) => void;
}

export interface Push {
  /** The token under which messages reach this phone. Rejects while there is none. */
  getToken: () => Promise<string>;
  createDefaultChannel: () => Promise<void>;
  /** Replaces the listeners. They also receive the tap that has started the app. */
  listen: (listeners: PushListeners) => Promise<void>;
  /** Returns the number on the app's icon. Only iPhones have one: Android just marks the icon. */
  getBadge: () => Promise<number>;
  setBadge: (count: number) => Promise<void>;
  schedule: (notification: LocalPushParams) => Promise<void>;
  /**
   * Unregisters the token, deletes all shown and scheduled notifications, and forgets a tap that
   * wasn't reported yet. The next listeners get another token. Rejects if the token can't be
   * unregistered, for example without a network.
   */
  unregister: () => Promise<void>;
}
