const MODEL = {
  ORVEL: 'orvel',
  ORVEL_M: 'orvelm',
  ORVEL_R: 'orvelr',
  ORVEL_3: 'orvel3',
  GAS_ALARM: 'gasalarm',
  TOUCH: 'touch',
  CO2: 'co2',
  RATOC: 'ratoc',
} as const;

export const CORE_CONSTANT = {
  SITE: {
    HOUSE_TYPE: { HOUSE: 'house', APARTMENT: 'apartment' },
    SHARED_SITE_TYPE: {
      OWNER: 'owner',
      INSTALLER: 'installer',
      RESIDENT: 'resident',
      MEMBER: 'member',
    },
  },
  DEVICE: {
    MODEL,
    MAC_TYPE: { WI_FI: 'w', BLE: 'b' },
    /** The hubs. */
    ORVEL_MODEL_LIST: [MODEL.ORVEL, MODEL.ORVEL_M, MODEL.ORVEL_3, MODEL.GAS_ALARM],
    SENSOR_MODEL_LIST: [MODEL.TOUCH, MODEL.CO2],
    /** The hub models to which each sensor model can be connected. */
    ORVEL_MODEL_BY_SENSOR: {
      touch: [MODEL.ORVEL, MODEL.ORVEL_M, MODEL.GAS_ALARM],
      co2: [MODEL.ORVEL_3],
    },
  },
  DATA: {
    SUMMARY: 'summary',
    TYPE: {
      BATTERY: 'battery',
      RSSI: 'rssi',
      TEMPERATURE: 'temperature',
      HUMIDITY: 'humidity',
      ACCELERATION: 'acceleration',
      MAGNETIC: 'magnetic',
      CO2: 'co2',
      SNIFFER: 'sniffer',
    },
  },
} as const;
