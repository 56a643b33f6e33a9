import { combineModules } from '@/store/runtime/modules';

import { localPushModule } from './localPush/module';
import { pushModule } from './push/module';
import { timelineModule } from './timeline/module';

export const notificationTypeModule = combineModules({
  localPush: localPushModule,
  push: pushModule,
  timeline: timelineModule,
});
