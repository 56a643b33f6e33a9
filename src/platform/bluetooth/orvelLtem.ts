import { FIRMWARE_ENV, LOCAL_NAME } from './hubConstants';

export const ORVEL = {
  DEVICE: {
    UUID: '4FAFC201-1FB5-459E-8FCC-C5C9C331914A',
    SIM_INFO: 'BEB5483E-36E1-4688-B7F5-EA07361B26A9',
    SETTING: 'BAB5483E-3651-4638-A7D5-4A07263B24A7',
    SETTING_ERROR: 'AB5A2C0E-3154-4628-5C26-2C3B2A3329A6',
    FOTA: '4E4F4954-434E-5546-4154-4F46544E4F44',
    MODE: { HUB: 'hub', ROUTE: 'rot', THREE_C: '3mt' },
    ERROR: {
      /** There is no connection, or it has ended. */
      CONNECT: -1,
      SIM: { OK: '0', GET_DATA_FAIL: '1', READ_SIM_FAIL: '2' },
      SETTING: { NONE: '-1', OK: '0', NETWORK_ERROR: '1', HTTPS_FAIL: '2' },
    },
  },
  LOCAL_NAME: { ...LOCAL_NAME, PREFIX_CHAR: { ORVEL_M: 'Vm' } },
  FIRMWARE_ENV,
} as const;
