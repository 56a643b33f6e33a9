import { MODE } from '@/config/constants';
import { NavigationService } from '@/platform/navigation';
import { CORE_CONSTANT } from '@/store/core/constant';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import type { ServiceParams } from '../routes';

const { RULE } = DOMAIN_CONSTANT.SERVICE.TYPE;

/** The sensor model for a service that is selected before its sensor. */
export const FIRST_MODEL = CORE_CONSTANT.DEVICE.MODEL.TOUCH;

/** The values selected so far. With `isServiceFlow`, the sensor is missing. */
type Setup = Pick<
  ServiceParams,
  'item' | 'orvel' | 'sensor' | 'model' | 'isInit' | 'isServiceFlow'
>;

const withDefaults = ({ orvel = {}, sensor = {}, isInit = false, ...setup }: Setup) => ({
  ...setup,
  orvel,
  sensor,
  isInit,
  type: RULE,
});

/** Opens the search for the sensor or, if that is known, the service's settings. */
export const openSetup = ({ isServiceFlow, ...setup }: Setup) =>
  isServiceFlow
    ? NavigationService.navigate('ServiceStack_AddDevice', {
        model: FIRST_MODEL,
        ruleItem: setup.item,
        isServiceFlow,
      })
    : NavigationService.navigate('DeviceStack_ServiceSetting', {
        ...withDefaults(setup),
        mode: MODE.TYPE.REGISTER,
      });

export const openTutorial = (setup: Setup) =>
  NavigationService.navigate(
    setup.isServiceFlow ? 'ServiceTutorial' : 'DeviceStack_ServiceTutorial',
    withDefaults(setup),
  );
