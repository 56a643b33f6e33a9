/** What the standard's service for device information tells of a sensor. */
export const INFORMATION = {
  UUID: '180A',
  /** The sensors put their address here. */
  MODEL_NUMBER_STRING: '2A24',
  FIRMWARE_REVISION_STRING: '2A26',
} as const;

/** The service that both kinds of sensors have, with characteristics of their own. */
export const SENSORS_UUID = '68E88C31-9F14-4ED9-82B3-19371AA5321A';
