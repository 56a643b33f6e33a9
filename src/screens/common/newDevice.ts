import { APP_CONSTANT, DEVICE_NAME } from '@/config/constants';
import { HttpError } from '@/platform/rest';
import { core } from '@/store/core';
import type { AppDispatch, AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { getCurrentDeviceSequenceNumber } from '@/store/domain/ui/deviceNumbers';
import { tName } from '@/translations';

export const toDeviceKind = (model = '') => tName(DEVICE_NAME[model as keyof typeof DEVICE_NAME]);

const { getOrvelList, getTouchList } = core.selectors.device;
const sensorModels: readonly string[] = core.constant.DEVICE.SENSOR_MODEL_LIST;
const isSensor = (model: string) => sensorModels.includes(model);

/** The next name of its kind, such as "Hub 3", and its number. */
export const createDeviceName = (state: AppState, model: string) => {
  const deviceNamePrefix = toDeviceKind(model);
  const sequenceNumber =
    1 +
    getCurrentDeviceSequenceNumber({
      deviceModelOptionByModel: domain.selectors.ui.getDeviceModelOptionByModel(state),
      deviceList: isSensor(model) ? getTouchList(state) : getOrvelList(state),
      ...{ model, deviceNamePrefix },
    });
  return { name: `${deviceNamePrefix}${sequenceNumber}`, sequenceNumber };
};

/** The platform's own number for what went wrong. */
export const codeOf = (error: unknown) =>
  error instanceof HttpError
    ? (error.response.data as { code?: unknown } | undefined)?.code
    : undefined;

/** Another home has the device. */
export const isTaken = (error: unknown) =>
  codeOf(error) === APP_CONSTANT.DEVICE.REGISTER_ERROR.REGISTERING_DEVICE_ERROR;

/** After its first device a home counts as installed. */
export const markInstalled = (dispatch: AppDispatch, id: string) =>
  dispatch(core.actions.site.updateSite.request({ id, option: { installed: true } }));
