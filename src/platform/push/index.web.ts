import { appState } from '../appState';
import { levers } from '../levers.web';
import { randomId } from '../randomId';
import type { LocalPushParams, Push, PushListeners, PushNotification } from './types';

const toToken = () => `browser-${randomId()}`;

let token: string | null = toToken();
let badge = 0;
let listeners: PushListeners | undefined;
const scheduled: LocalPushParams[] = [];

export const push = {
  getToken: async () => {
    if (!token) throw new Error('The phone has no token');
    return token;
  },
  createDefaultChannel: async () => {},
  listen: async (next) => {
    listeners = next;
    const { firstTap } = levers;
    delete levers.firstTap;
    if (firstTap) next.onNotification({ foreground: false, userInteraction: true, data: firstTap });
    if (token) next.onRegister();
  },
  getBadge: async () => badge,
  setBadge: async (count) => {
    badge = count;
  },
  schedule: async (notification) => void scheduled.push(notification),
  unregister: async () => {
    listeners = undefined;
    delete levers.firstTap;
    scheduled.length = 0;
    if (token) token = toToken();
  },
} satisfies Push;

const pushLevers = {
  getToken: () => token,
  /** Gives the phone another token, or none. */
  deliverToken: (next: string | null) => {
    token = next;
    if (next) listeners?.onRegister();
  },
  /** Simulates an arriving or tapped notification, by default in the app's current state. */
  deliver: (notification: Partial<PushNotification>) =>
    listeners?.onNotification({
      foreground: appState.getCurrent() === 'active',
      userInteraction: false,
      ...notification,
    }),
  /** The number on the app's icon. */
  getBadge: () => badge,
  /** The reminders that are scheduled on the phone. */
  scheduled,
};

export type PushLevers = typeof pushLevers;

levers.push = pushLevers;
