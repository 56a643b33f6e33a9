import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import { domain } from '@/store/domain';

import { PACKAGE, type DevicePackage } from './devicePackages';

const { GAS_ALARM } = CORE_CONSTANT.DEVICE.MODEL;

/** A kit that the selected home can add. */
export type DeviceCategory = DevicePackage & { pack: string };

const kits: DeviceCategory[] = Object.values<DevicePackage>(PACKAGE).map((kit) => ({
  ...kit,
  pack: kit.id,
}));

/** The kits that the home can add. A home has only one gas alarm. Example data have every kit. */
export const getDeviceCategories = orExample(
  createSelector(
    [domain.selectors.userInitial.getShowModels, core.selectors.device.getGasAlarmList],
    (models, gasAlarms) =>
      kits.filter(
        ({ model }) => models.includes(model) && !(model === GAS_ALARM && gasAlarms.length),
      ),
  ),
  () => kits,
);
