import { push } from '.';
import type { PushNotification } from './types';

interface Reactions {
  registerPush: (options: { isForce: boolean }) => unknown;
  /** Does what a tapped notification asks for. */
  pushPostAction: (tap: { payload: Record<string, unknown> }) => unknown;
  saveBadge: () => unknown;
  fetchHomeService: () => unknown;
}

/**
 * Sets what happens with notifications. Can be called for every member who signs in: only the last
 * call counts.
 */
export const setupPushNotification = async ({
  registerPush,
  pushPostAction,
  saveBadge,
  fetchHomeService,
}: Reactions): Promise<void> => {
  await push.listen({
    onRegister: () => void registerPush({ isForce: true }),
    onNotification: (notification) => {
      const { foreground, userInteraction } = notification;
      if (userInteraction) pushPostAction({ payload: toPushPayload(notification) });
      else if (!foreground) saveBadge();
      if (foreground) fetchHomeService();
    },
  });
};

/** Returns the data of a notification. The values are sent as texts, many of them in JSON. */
export const toPushPayload = ({
  data,
  userInfo,
  ...notification
}: Partial<PushNotification>): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(data ?? userInfo ?? notification).map(([key, value]) => [key, toValue(value)]),
  );

const toValue = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
};
