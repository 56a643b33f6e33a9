import { createSelector } from '@reduxjs/toolkit';

import { combineModules } from '@/store/runtime/modules';

import { advertisementModule } from './advertisement/module';
import { serviceDeviceModule } from './device/module';
import { pointModule } from './point/module';
import { remoconModule } from './remocon/module';
import { ruleModule } from './rule/module';
import * as serviceActions from './service/actions';
import { serviceFlow } from './service/flow';

const getAllCardMap = createSelector(
  [
    ruleModule.selector.getCardList,
    serviceDeviceModule.selector.getCardList,
    remoconModule.selector.getCardList,
    advertisementModule.selector.getCardList,
    pointModule.selector.point.getCardList,
  ],
  (ruleStatusList, deviceList, remoconList, advertisementList, pointList) => ({
    ruleStatusList,
    deviceList,
    remoconList,
    advertisementList,
    pointList,
  }),
);

/** What the home tab shows of the home itself. */
export const serviceModule = combineModules({
  service: { action: serviceActions, saga: serviceFlow, selector: { getAllCardMap } },
  rule: ruleModule,
  device: serviceDeviceModule,
  remocon: remoconModule,
  advertisement: advertisementModule,
  point: pointModule,
});
