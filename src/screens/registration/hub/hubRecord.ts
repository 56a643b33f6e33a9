import { APP_CONSTANT, DEVICE_NAME } from '@/config/constants';
import { HttpError } from '@/platform/rest';
import { core } from '@/store/core';
import type { AppDispatch, AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { getCurrentDeviceSequenceNumber } from '@/store/domain/ui/deviceNumbers';
import { tName } from '@/translations';

import type { RegistrationParams } from '../routes';

/** The record of this hub, if the home has one by now: a try that broke off may have left it. */
export const getDeviceId = (
  { deviceId, device }: Pick<RegistrationParams, 'deviceId' | 'device'>,
  hubs: readonly { id: string; macAddress?: string }[],
) => deviceId || hubs.find(({ macAddress }) => macAddress === device?.macAddress)?.id;

export const toDeviceKind = (model = '') => tName(DEVICE_NAME[model as keyof typeof DEVICE_NAME]);

/** The next name of its kind, such as "Hub 3", and its number. */
export const createDeviceName = (state: AppState, model: string) => {
  const deviceNamePrefix = toDeviceKind(model);
  const sequenceNumber =
    1 +
    getCurrentDeviceSequenceNumber({
      deviceModelOptionByModel: domain.selectors.ui.getDeviceModelOptionByModel(state),
      deviceList: core.selectors.device.getOrvelList(state),
      ...{ model, deviceNamePrefix },
    });
  return { name: `${deviceNamePrefix}${sequenceNumber}`, sequenceNumber };
};

/** Another home has the device. */
export const isTaken = (error: unknown) =>
  error instanceof HttpError &&
  (error.response.data as { code?: unknown } | undefined)?.code ===
    APP_CONSTANT.DEVICE.REGISTER_ERROR.REGISTERING_DEVICE_ERROR;

/** After its first device a home counts as installed. */
export const markInstalled = (dispatch: AppDispatch, id: string) =>
  dispatch(core.actions.site.updateSite.request({ id, option: { installed: true } }));
