import { env } from '@/config/env';
import { envMap } from '@/config/envMap';
import { settings } from '@/config/settings';
import { createIdentity, type FormerSession } from '@/platform/identity';
import { MemoryStorage } from '@/platform/identity/memoryStorage';
import { createObjectStorage } from '@/platform/objectStorage';
import { resetNotificationsFor } from '@/platform/push/memberNotifications';

const endListeners = new Set<() => void>();

/** Hears when the member's own session turns out to have been ended elsewhere. */
export const onSessionOver = (listener: () => void) => {
  endListeners.add(listener);
  return () => void endListeners.delete(listener);
};

/** The app's own identity service and object storage. */
export const identity = createIdentity(MemoryStorage, resetNotificationsFor, () =>
  endListeners.forEach((tell) => tell()),
);
export const objectStorage = createObjectStorage(identity.getCredentials);

/** Makes every client talk to the cloud of a mode. Throws, and changes nothing, for another text. */
export const configureApp = (mode: string) => {
  env.mode = mode;
  identity.configure(envMap.currentEnv.identity);
  objectStorage.configure(envMap.currentEnv.storage);
};

/** Whose request it is. */
export type Sender = Pick<FormerSession, 'getIdToken'>;

/** The identity token, bare, as the platform and external servers want it. */
export const toCustomHeader = async (oldToken?: string, sender: Sender = identity) => ({
  Authorization: await sender.getIdToken(oldToken),
});

export const serviceHeader = { 'x-api-key': settings.serviceApi.key };
