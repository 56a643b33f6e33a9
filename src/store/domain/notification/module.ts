import { combineModules } from '@/store/runtime/modules';

import { allowSettingModule } from './allowSetting/module';
import { badgeModule } from './badge/module';
import { notificationTypeModule } from './type/module';

/** Notification settings, the badge of the app icon, push notifications and messages. */
export const notificationModule = combineModules({
  allowSetting: allowSettingModule,
  badge: badgeModule,
  type: notificationTypeModule,
});
