import { createSelector } from '@reduxjs/toolkit';

import { combineModules } from '@/store/runtime/modules';

import { slicesAtRest } from '../slicesAtRest';
import { advertisementModule } from './advertisement/module';
import { serviceDeviceModule } from './device/module';
import type { HomeCard } from './homeCard';
import { pointModule } from './point/module';
import { ruleModule } from './rule/module';
import * as serviceActions from './service/actions';
import { serviceFlow } from './service/flow';

const noCards: HomeCard[] = [];

/** Remote controls, whose cards nobody draws yet. */
const getCardList = () => noCards;

const getAllCardMap = createSelector(
  [
    ruleModule.selector.getCardList,
    serviceDeviceModule.selector.getCardList,
    getCardList,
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
  remocon: { reducer: slicesAtRest.remocon, selector: { getCardList } },
  advertisement: advertisementModule,
  point: pointModule,
});
