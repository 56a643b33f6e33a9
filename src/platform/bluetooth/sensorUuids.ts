/** The standard Bluetooth service with information about a device. */
export const INFORMATION = {
  UUID: '180A',
  /** On these sensors, the MAC address. */
  MODEL_NUMBER_STRING: '2A24',
  FIRMWARE_REVISION_STRING: '2A26',
} as const;

/** The main service of door and CO2 sensors. Its characteristics differ between them. */
export const SENSORS_UUID = '68E88C31-9F14-4ED9-82B3-19371AA5321A';
