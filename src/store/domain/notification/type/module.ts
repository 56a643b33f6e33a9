import { combineReducers } from '@reduxjs/toolkit';

import { timelineAtRest } from '../../slicesAtRest';
import { localPushModule } from './localPush/module';
import { pushModule } from './push/module';

export const notificationTypeModule = {
  reducer: combineReducers({ push: pushModule.reducer, timeline: timelineAtRest }),
  action: { localPush: localPushModule.action, push: pushModule.action },
  saga: [...localPushModule.saga, ...pushModule.saga],
  selector: { push: pushModule.selector },
};
