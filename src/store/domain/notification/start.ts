import { logIfBug } from '@/platform/logIfBug';
import { push } from '@/platform/push';
import { setupPushNotification } from '@/platform/push/setup';
import type { AppDispatch } from '@/store/createAppStore';

import { fetchHomeService } from '../service/service/actions';
import { badgeModule } from './badge/module';
import { pushPostAction, registerPush } from './type/push/actions';

/** Passes notifications to the store. Called again for each member who signs in. */
export const startNotifications = async (dispatch: AppDispatch): Promise<void> => {
  try {
    await push.createDefaultChannel();
    await setupPushNotification({
      registerPush: (options) => dispatch(registerPush.request(options)),
      pushPostAction: (tap) => dispatch(pushPostAction.request(tap)),
      saveBadge: () => dispatch(badgeModule.action.saveBadge()),
      fetchHomeService: () => dispatch(fetchHomeService.request()),
    });
  } catch (error) {
    // The app also works without notifications.
    logIfBug(error);
  }
};
