import type { CoreRoot } from '../state';
import type { DeviceProps } from './deviceId';
import { selector } from './selectors';

/** Versions have no order: any other one than the latest counts as older. */
export const checkHasNewFirmware = (installed?: string | null, latest?: string | null): boolean =>
  !!installed && !!latest && installed !== latest;

export const checkNotUpdatable = (hasNew: boolean, isUpdating?: boolean): boolean =>
  !hasNew || !!isUpdating;

type Select<Result> = (state: CoreRoot, props?: DeviceProps) => Result;

const updatingFirmware: Select<boolean | undefined> = (...device) =>
  selector.getDeviceStatus(...device).isUpdating;
const getDeviceFirmwareStatus: Select<string | undefined> = (...device) =>
  selector.getDeviceStatus(...device).currentFirmware;
const getLatestVersion: Select<string | undefined> = (...device) =>
  selector.getDeviceFirmware(...device).max;
const hasNewFirmware: Select<boolean> = (...device) =>
  checkHasNewFirmware(getDeviceFirmwareStatus(...device), getLatestVersion(...device));

/** Whether a device has the latest firmware, and whether it can be updated. */
export const firmwareSelectors = {
  updatingFirmware,
  getDeviceFirmwareStatus,
  getRequestFirmware: ((...device) =>
    selector.getDeviceStatus(...device).requestFirmware) as Select<string | undefined>,
  getLatestVersion,
  hasNewFirmware,
  notUpdatable: ((...device) =>
    checkNotUpdatable(hasNewFirmware(...device), updatingFirmware(...device))) as Select<boolean>,
};
