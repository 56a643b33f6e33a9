import { DEVICE_NAME } from '@/config/constants';
import { tName } from '@/translations';

import { CORE_CONSTANT } from '../../core/constant';
import { selector as deviceSelectors } from '../../core/device/selectors';
import { getCurrentDeviceSequenceNumber } from '../ui/deviceNumbers';
import { uiSelectors, type UiRoot } from '../ui/selectors';

export const toDeviceKind = (model = '') => tName(DEVICE_NAME[model as keyof typeof DEVICE_NAME]);

const { getOrvelList, getTouchList } = deviceSelectors;
const sensorModels: readonly string[] = CORE_CONSTANT.DEVICE.SENSOR_MODEL_LIST;

/** Returns the next default name for a model, such as "Hub 3", and its number. */
export const createDeviceName = (
  state: UiRoot,
  { siteId, model }: { siteId: string; model: string },
) => {
  const deviceNamePrefix = toDeviceKind(model);
  const getDevices = sensorModels.includes(model) ? getTouchList : getOrvelList;
  const sequenceNumber =
    1 +
    getCurrentDeviceSequenceNumber({
      deviceModelOptionByModel: uiSelectors.getDeviceModelOptionByModel(state),
      deviceList: getDevices(state, { siteId }),
      model,
      deviceNamePrefix,
    });
  return { name: `${deviceNamePrefix}${sequenceNumber}`, sequenceNumber };
};
