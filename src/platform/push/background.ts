import {
  registerTaskAsync,
  setBadgeCountAsync,
  type NotificationTaskPayload,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { appState } from '../appState';
import { system } from '../system';

const TASK = 'push-in-background';

let onUnseen: (() => void) | undefined;

// A message can start the app without a screen. The system then looks for this task as soon as the
// bundle has run, and never again where it finds none.
defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
  if (appState.getCurrent() === 'active' || 'actionIdentifier' in data) return;
  if (onUnseen) onUnseen();
  else await setBadgeCountAsync(1);
});

/** Hears of messages that arrive while the member looks at something else, for the icon's number. */
export const listenInBackground = (listener: () => void) => {
  if (system.os === 'android') return;
  onUnseen = listener;
  registerTaskAsync(TASK).catch(() => {});
};
