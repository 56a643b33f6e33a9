export enum CamapaignType {
  CAMPAIGN = '1',
  DR_ENTRY = '2',
}

export enum CAMPAIGN_SURVEY_TYPE {
  RADIO = 'radio',
  CHECKBOX = 'checkbox',
  TEXT = 'text',
  SHOW_ELEC_CONTRACT_ID = 'elecContractId',
}

export enum CAMPAIGN_STATUS {
  BEFORE = 'before',
  DURING = 'during',
  AFTER = 'after',
}

export const CampaignDrTarget = { CAN_ENTRY: '0', ENTRY_DONE: '1', CAN_NOT_ENTRY: null } as const;

export const NOTIFICATION_METHOD = { SMS: 'sms', APP_PUSH: 'app' } as const;

// The server sends some of these as numbers, others as strings. Comparisons depend on the type.
export const ENERGYSERVICE_CONSTANT = {
  EXTERNAL_SEVICES: { DERMS: { ID: 'derms' } },
  HTTP_STATUS_CODE: {
    BAD_REQUEST: 400,
    UNAUTHORIZED: 401,
    FORBIDDEN: 403,
    NOT_FOUND: 404,
    EXTERNAL_SERVER_ERROR: 595,
  },
  ERROR_CODE: {
    OVER_LIMIT_COUNT: 102,
    INVALID_INPUT: 103,
    TIME_OUT: 'ECONNABORTED',
    BAD_REQUEST: {
      DUPLICATE_ENTRY: 100,
      THE_SETTABLE_PERIOD_HAS_BEEN_EXCEEDED: 101,
      INVALID_INPUT: 104,
      TIMED_OUT: 105,
      AFTER_THE_AVAILABLE_DATE: 602,
      CHARGING_IS_STOPPED: 800,
      EXCEEDED_CHARGEABLE_PERIOD: 802,
      CHARGE_RESULT_FAILED: 803,
      CHARGE_RESULT_FAILED_BECAUSE_NOT_ENOUGH_MONEY: 804,
      CHARGE_RESULT_FAILED_BECAUSE_EXCEEDED_BALANCE_LIMIT: 805,
      CHARGE_RESULT_FAILED_BECAUSE_PAYPAY_SYSTEM_ERROR: 806,
    },
    UNAUTHORIZED: { INVALID_USER_AUTHORIZATION_ID: 801 },
  },
  ERROR_MESSAGE: { NETWORK_ERROR: 'Network Error' },
  NOTIFICATION: { METHOD: NOTIFICATION_METHOD },
  ACTION: {
    CONTENT: {
      WEB: {
        TARGET: { WEB_VIEW: 'webview', BROWSER: 'browser' },
        AUTHORIZATION: { TYPE: { BASIC: 'Basic', BEARER: 'Bearer', DIGEST: 'Digest' } },
      },
    },
  },
  AUTH: { CONFIRMATION_TYPE: { SMS: 'sms', CALL: 'call', SKIP: 'skip' } },
  USER: { MEMBER_TYPE: { PREUSER: '0', USER: '1' } },
  DR: {
    DEMAND: {
      DISPLAY: { MODE: { NORMAL: 0, HIGH: 1 } },
      ACCEPTED: { UNACCEPTED: 0, ACCEPTED: 1, REJECTED: 2 },
      STATUS: { BEFORE_AGGREGATE: 0, SUCCESS: 1, FAILURE: 2, CANNOT_AGGREGATE: 3 },
      DR_TYPE: { NEGA: '1', POSI: '2' },
      POINT: {
        TYPE: { MAX: 'max', PER_UNIT: 'perUnit' },
        INITIAL_POINT: { DEFAULT: 0 },
        NEED_POINT: { DEFAULT: 100 },
      },
    },
    DR_TARGET: { NOT_TARGET: '0', TARGET: '1' },
  },
  CAMPAIGN: {
    CARD_TYPE: { CAMPAIGN: 'campaign' },
    CONTENT: { type: CAMPAIGN_SURVEY_TYPE },
    TYPE: { CAMPAIGN: '1', DR_ENTRY: '2' },
  },
} as const;
