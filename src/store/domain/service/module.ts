import { combineSelectors } from '@/store/runtime/combineSelectors';
import { combineModules } from '@/store/runtime/modules';

import { advertisementModule } from './advertisement/module';
import { serviceDeviceModule } from './device/module';
import { pointModule } from './point/module';
import { remoconModule } from './remocon/module';
import { ruleModule } from './rule/module';
import * as serviceActions from './service/actions';
import { serviceFlow } from './service/flow';

const getAllCardMap = combineSelectors({
  ruleStatusList: ruleModule.selector.getCardList,
  deviceList: serviceDeviceModule.selector.getCardList,
  remoconList: remoconModule.selector.getCardList,
  advertisementList: advertisementModule.selector.getCardList,
  pointList: pointModule.selector.point.getCardList,
});

/** The cards of the home's own devices, services and points. */
export const serviceModule = combineModules({
  service: { action: serviceActions, saga: serviceFlow, selector: { getAllCardMap } },
  rule: ruleModule,
  device: serviceDeviceModule,
  remocon: remoconModule,
  advertisement: advertisementModule,
  point: pointModule,
});
