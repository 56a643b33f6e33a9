import { APP_ID } from '@/config/env';

export const DOMAIN_CONSTANT = {
  APP_ID,
  GROUP_ID: 'corvane_lumadex',
  TYPE_SEPARATOR: '_',
  HTTP_STATUS_CODE: { BAD_REQUEST: 400, UNAUTHORIZED: 401, NOT_FOUND: 404 },
  ERROR_CODE: {
    AUTH: { SIGN_UP: { DUPLICATE_ENTRY: 100 } },
    TIMELINE: { FEEDBACK: { DUPLICATE_ENTRY: 100, HAS_BEEN_EXCEEDED: 101 } },
    USER_INITIAL: {
      REGISTER_CUSTOMER_ID: {
        DUPLICATE_ENTRY: 100,
        INVALID_CUSTOMERID: 400,
        NOT_FOUND_CUSTOMERID: 404,
        BEFORE_START_DATE: 601,
      },
    },
    APP_SERVICE_EXTERNAL_API: { MAINTENANCE: 503, POINT: { ACQUISITION_ERROR: 'MS0010E' } },
    APP_SERVICE_MIMAMORI: { REGISTER_SERVICE: { MULTIPLE_CONTRACT: 303 } },
    CUSTOM_MESSAGE_CODE: 999,
  },
  USER_INITIAL: {
    CONFIRMATION_TYPE: { EMAIL: 'email', SMS: 'sms', CALL: 'call', SKIP: 'skip' },
  },
  SERVICE: {
    GROUP: { ORVEL: 'orvel' },
    TYPE: {
      RULE: 'rule',
      ADVERTISEMENT: 'advertisement',
      REMOCON: 'remocon',
      ORVEL_3: 'orvel3',
      GAS_ALARM: 'gasAlarm',
      DEVICE: 'device',
      POINT: 'point',
    },
    TEMPLATE_ID: { DEVICE: { ORVEL_3: { SNIFFER: 'sniffer' } } },
  },
  APP_SERVICE: {
    TYPE_PREFIX: 'app_',
    TYPE: {
      SAMPLE_COIN: { ID: 'sampleCoin' },
      SAMPLE_WALLET: { ID: 'sampleWallet' },
      VISUALIZE: { ID: 'visualize', KIND: { ELECTRICITY_BILL: 'electricityBill' } },
      POINT_INFO: { ID: 'pointInfo', KIND: { POINT: 'point' } },
      COUPON: {
        ID: 'gift',
        KIND: { ALLIANCE_LIST: 'allianceList', POINT_EXCHANGE: 'pointExchange' },
      },
      MIMAMORI: { ID: 'energyRule', KIND: { MIMAMORI_SETTING: 'mimamoriSetting' } },
      WEBLINK: { ID: 'weblink', KIND: { MEMBER_PAGE: 'memberPage' } },
    },
  },
  EXTERNAL_SERVICE: {
    TYPE_PREFIX: 'external_',
    TYPE: {
      ENERTALK: 'enertalk',
      NORITZ: 'noritz_2020',
      PURPOSE: 'purpose_2020',
      SONY_MFL: 'sony_mfl',
      TAMSEN_ENERGY: 'tamsen_energy',
      CORVANE_LUMADEX: 'corvane_lumadex',
    },
  },
  TIMELINE: {
    TYPE: {
      PLAIN: 'plain',
      RULE: 'rule',
      // All lower case here, while the service type is gasAlarm.
      GAS_ALARM: 'gasalarm',
      ELEC_ALARM: 'elecalarm',
      SURVEY: 'survey',
      ECO_TIMER: 'ecotimer',
      POINT: 'point',
    },
    MESSAGE: {
      /** The ids of the messages that ask for the alarm sound to start and to stop. */
      ID: { ID_l4gn35zm: 'l4gn35zm', ID_a5r48y6x: 'a5r48y6x' },
      TEMPLATE_ID: {
        SONY_MFL_THERMOSTAT: 'sony_mfl_thermostat',
        PURPOSE_2020_FLOOR_HEATING: 'purpose_2020_floorHeating',
        NORITZ_2020_FLOOR_HEATING: 'noritz_2020_floorHeating',
      },
    },
  },
  ACTION: { EVENT: { ALARM_SOUND: '4001' } },
  LOG: { MAX_PARAMETER_LENGTH: 100 },
} as const;
