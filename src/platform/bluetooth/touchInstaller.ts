import { bleManager } from './bleManager';
import { isNotTargetRssi, toBase64, toLocalName } from './bleUtils';
import { sensorInformation } from './sensorReads';
import { TOUCH } from './touch';
import { toMergedTouchData } from './touchData';
import type { Peripheral } from './types';

const { SENSORS, LOCAL_NAME } = TOUCH;
const ON = toBase64([1]);

const isTouchName = (peripheral: Peripheral) => {
  const name = toLocalName(peripheral);
  return name.length === LOCAL_NAME.LENGTH && name.startsWith(LOCAL_NAME.PREFIX_CHAR);
};

const command = (characteristic: string) => (id: string) =>
  bleManager.write(id, SENSORS.UUID, characteristic, ON).then(
    () => true,
    () => false,
  );

/** The sensor for doors and movements. */
export const touchInstaller = {
  ...sensorInformation,
  isTouchName,
  /** Whether the device is a door sensor near enough to be the one in the member's hand. */
  isTargetTouch: (peripheral: Peripheral) =>
    !isNotTargetRssi(peripheral) && isTouchName(peripheral),
  /** Whether the device has the name that belongs to this MAC address. */
  isTargetTouchName: (peripheral: Peripheral, macAddress: string) =>
    toLocalName(peripheral) === LOCAL_NAME.PREFIX_CHAR + macAddress.slice(-2).toUpperCase(),
  /** Ends the registration: from now on, the sensor sends its values to the hub. */
  writeChangeName: command(SENSORS.CHANGE_NAME),
  writeLedOff: command(SENSORS.LED_OFF),
  toMergedTouchData,
};
