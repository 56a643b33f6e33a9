import { combineReducers } from '@reduxjs/toolkit';

import { localPushModule } from './localPush/module';
import { pushModule } from './push/module';
import { timelineModule } from './timeline/module';

export const notificationTypeModule = {
  reducer: combineReducers({ push: pushModule.reducer, timeline: timelineModule.reducer }),
  action: {
    localPush: localPushModule.action,
    push: pushModule.action,
    timeline: timelineModule.action,
  },
  saga: [...localPushModule.saga, ...pushModule.saga, ...timelineModule.saga],
  selector: { push: pushModule.selector, timeline: timelineModule.selector },
};
