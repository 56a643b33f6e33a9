import { combineModules } from '@/store/runtime/modules';

import { allowSettingModule } from './allowSetting/module';
import { badgeModule } from './badge/module';
import { notificationTypeModule } from './type/module';

/** Everything by which the app calls the member when it isn't in front. */
export const notificationModule = combineModules({
  allowSetting: allowSettingModule,
  badge: badgeModule,
  type: notificationTypeModule,
});
