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

// A message can start the app in the background. The system then looks for this task once, directly
// after the bundle has run, so it can't be defined later.
defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
  if (appState.getCurrent() === 'active' || 'actionIdentifier' in data) return;
  if (onUnseen) onUnseen();
  else await setBadgeCountAsync(1);
});

/** Reports messages that arrive in the background, to update the number on an iPhone's icon. */
export const listenInBackground = (listener: () => void) => {
  if (system.os === 'android') return;
  onUnseen = listener;
  registerTaskAsync(TASK).catch(() => {});
};
