import { EXTERNAL_SERVICES } from '@/screens/common/addService/externalServices';
import { PACKAGE, type DevicePackage } from '@/screens/common/devicePackages';

/** Every kit and every service, whatever a home may add. */
export const mockDeviceCategories = Object.values<DevicePackage>(PACKAGE).map((kit) => ({
  ...kit,
  pack: kit.id,
}));

export const mockExternalCategories = Object.values(EXTERNAL_SERVICES).map(
  ({ id, ...service }) => ({ ...service, pack: id }),
);
