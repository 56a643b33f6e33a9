import { FIRMWARE_ENV, LOCAL_NAME } from './hubConstants';

export const ORVEL = {
  DEVICE: {
    UUID: '4FAFC201-1FB5-459E-8FCC-C5C9C331914B',
    AP_LIST: 'BEB5483E-36E1-4688-B7F5-EA07361B26A8',
    SETTING: 'BAB5483E-3651-4638-A7D5-4A07263B24A6',
    SETTING_ERROR: 'AB5A2C0E-3154-4628-5C26-2C3B2A3329A5',
    ERROR: {
      /** There is no connection, or it has ended. */
      CONNECT: -1,
      SETTING: { NONE: '-1', OK: '0', WIFI_FAIL: '1', HTTPS_FAIL: '2', RES_FAIL: '3' },
    },
  },
  LOCAL_NAME: { ...LOCAL_NAME, PREFIX_CHAR: { ORVEL: 'Vx', GAS_ALARM: 'Gs' } },
  FIRMWARE_ENV,
} as const;
