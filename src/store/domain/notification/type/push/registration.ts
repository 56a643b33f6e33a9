import { apiClients } from '@/api/apiClients';
import type { Sender } from '@/api/clients';
import type { PushRegistration } from '@/api/notification';

import { toDefaultPushInfo } from './pushInfo';

let last: Promise<unknown> = Promise.resolve();

/** The platform has answered what it was told of this phone, or never will. */
export const untilRegistrationSettled = () => last.catch(() => {});

export const registerPhone = (pushInfo: PushRegistration): Promise<unknown> =>
  (last = apiClients.notification.registerPush(pushInfo));

/** Takes the phone off the platform's list, for a member who has left it. */
export const unregisterPhone = (former: Sender): Promise<unknown> =>
  (last = untilRegistrationSettled().then(() =>
    apiClients.notification.deletePush(toDefaultPushInfo(), former),
  ));
