import { APP_CONSTANT, PACKAGE, type DevicePackage } from '@/config/constants';

/** Every kit and every service, whatever a home may add. */
export const mockDeviceCategories = Object.values<DevicePackage>(PACKAGE).map((kit) => ({
  ...kit,
  pack: kit.id,
}));

export const mockExternalCategories = Object.values(APP_CONSTANT.EXTERNAL_SERVICES).map(
  ({ id, ...service }) => ({ ...service, pack: id }),
);
