import { bleManager } from './bleManager';
import { convertBase64ToStr } from './bleUtils';
import { toPlainMacAddress } from './macAddress';
import { INFORMATION } from './sensorUuids';

const readText = async (id: string, characteristic: string) => {
  const { value } = await bleManager.read(id, INFORMATION.UUID, characteristic);
  return convertBase64ToStr(value);
};

/** Reads a sensor's MAC address and firmware version. Both reads reject on failure. */
export const sensorInformation = {
  toMacAddress: toPlainMacAddress,
  readMacAddress: (id: string) => readText(id, INFORMATION.MODEL_NUMBER_STRING),
  readFirmware: (id: string) => readText(id, INFORMATION.FIRMWARE_REVISION_STRING),
};
