import type { DeviceRecord } from '@/api/device';
import { CORE_CONSTANT } from '@/store/core/constant';

const { MODEL, ORVEL_MODEL_BY_SENSOR } = CORE_CONSTANT.DEVICE;

export const isActiveDevice = ({ status }: Pick<DeviceRecord, 'status'>) =>
  status !== undefined && status !== null && status >= 0;

export const needWifiDevice = (devices: readonly DeviceRecord[]) => !devices.some(isActiveDevice);

interface Devices {
  hubs: readonly DeviceRecord[];
  sensors: readonly DeviceRecord[];
}

const ofModel = (devices: readonly DeviceRecord[], model: string) =>
  devices.filter((device) => device.model === model);

/** Returns the package whose guide the home still needs, or null. */
export const toInitialPackage = (model: string, { hubs, sensors }: Devices): string | null => {
  switch (model) {
    case MODEL.ORVEL: {
      const carriers: readonly string[] = ORVEL_MODEL_BY_SENSOR.touch;
      if (needWifiDevice(hubs.filter((hub) => carriers.includes(hub.model)))) return 'STARTER_KIT';
      return sensors.length ? null : 'SENSOR';
    }
    case MODEL.ORVEL_M:
      return needWifiDevice(ofModel(hubs, model)) ? 'ORVEL_CELLULAR_M' : null;
    case MODEL.ORVEL_3:
      return needWifiDevice(ofModel(hubs, model)) ? 'ORVEL_CELLULAR_3' : null;
    case MODEL.GAS_ALARM:
      return needWifiDevice(ofModel(hubs, model)) ? 'GAS_ALARM' : null;
    default:
      return null;
  }
};
