import { bleManager } from './bleManager';
import { convertBase64ToUintArr, isNotTargetRssi, toBase64, toLocalName } from './bleUtils';
import { CO2 } from './co2';
import { sensorInformation } from './sensorReads';
import { toMergedTouchData } from './touchData';
import type { Peripheral } from './types';

const { SENSORS, LOCAL_NAME } = CO2;
const { BYTE_INDEX, LED_BLUE } = CO2.CONFIG.DEVICE_CONTROL;

const isSensorName = (peripheral: Peripheral) => {
  const name = toLocalName(peripheral);
  return name.length >= LOCAL_NAME.LENGTH && name.startsWith(LOCAL_NAME.PREFIX_CHAR.MINI);
};

const readBytes = (characteristic: string) => (id: string) =>
  bleManager.read(id, SENSORS.UUID, characteristic).then(
    ({ value }) => convertBase64ToUintArr(value),
    () => undefined,
  );

const readConfig = readBytes(SENSORS.CONFIG);

const writeConfig = (id: string, config: string) =>
  bleManager.write(id, SENSORS.UUID, SENSORS.CONFIG, config).then(
    () => true,
    () => false,
  );

/** The sensor for carbon dioxide. */
export const co2Installer = {
  ...sensorInformation,
  isSensorName,
  isTargetSensor: (peripheral: Peripheral) =>
    !isNotTargetRssi(peripheral) && isSensorName(peripheral),
  /** Whether the device has the name that belongs to this MAC address. */
  isTargetSensorName: (peripheral: Peripheral, macAddress?: string) => {
    const end = sensorInformation.toMacAddress(macAddress).slice(-4).toUpperCase();
    return !!end && toLocalName(peripheral).startsWith(LOCAL_NAME.PREFIX_CHAR.MINI + end);
  },
  readSensorData: readBytes(SENSORS.SENSOR_DATA),
  readConfig,
  writeConfig,
  /** Makes the sensor's LED blink for a while, and keeps its other settings. */
  writeLedBlueConfig: async (id: string) => {
    const config = await readConfig(id);
    if (!config || config.length <= BYTE_INDEX) return false;
    const bytes = [...config];
    bytes[BYTE_INDEX]! |= LED_BLUE.COMMAND.BLINK;
    return writeConfig(id, toBase64(bytes));
  },
  toMergedTouchData,
};
