import { APP_ID } from './env';
import { settings } from './settings';

/** Milliseconds in which a second tap belongs to the first: many people tap everything twice. */
export const DOUBLE_TAP = 300;

/** Why a screen was opened. */
export const MODE = {
  TYPE: {
    ADD: 'add',
    REGISTER: 'register',
    UPDATE: 'update',
    DELETE: 'delete',
    SETTING: 'setting',
    RESETTING: 'resetting',
  },
} as const;

export const APP_STORE_INFO = {
  appStoreId: settings.appStoreId,
  appStoreLocale: 'jp',
  playStoreId: APP_ID,
} as const;

/** The types of dialogs that screens open themselves. The global dialog has them in capitals. */
export const DIALOG = {
  TYPE: { OK: 'ok', ERROR: 'error', INFO: 'info', ALERT: 'alert' },
} as const;

export type ScreenDialogType = (typeof DIALOG.TYPE)[keyof typeof DIALOG.TYPE];

/** The name of each device model: a key of the translations, except for the maker's name RATOC. */
export const DEVICE_NAME = {
  orvel: 'ORVEL Hub',
  orvelm: 'ORVEL Cellular',
  orvel3: 'ORVEL Cellular',
  touch: 'ORVEL Sensor',
  co2: 'ORVEL CO2 Sensor',
  ratoc: 'RATOC',
  gasalarm: 'Gas Alarm',
} as const;

export const APP_CONSTANT = {
  INPUT: { TYPE: { TEXT: 'text', RADIO: 'radio', CHECKBOX: 'checkbox' } },
  USER_INITIAL: {
    ERROR: { DUPLICATE_ENTRY: 100, INVALID_CUSTOMERID: 400, NOT_FOUND_CUSTOMERID: 404 },
  },
  DEVICE: {
    /** The numbers of sensors and services that each hub supports. */
    SETTING: {
      orvel: {
        MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE: 4,
        MAXIMUM_NUMBER_OF_SETTING_RULES_TO_DEVICE: 6,
        MAXIMUM_NUMBER_OF_TARGET_SENSORS_TO_RULE: 4,
      },
      orvelm: {
        MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE: 2,
        MAXIMUM_NUMBER_OF_SETTING_RULES_TO_DEVICE: 2,
        MAXIMUM_NUMBER_OF_TARGET_SENSORS_TO_RULE: 2,
      },
      orvel3: {
        MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE: 2,
        MAXIMUM_NUMBER_OF_SETTING_RULES_TO_DEVICE: 2,
        MAXIMUM_NUMBER_OF_TARGET_SENSORS_TO_RULE: 2,
      },
    },
    /** Durations of Bluetooth searches, in seconds. */
    SCAN_TIME: { FIRST: 3, SECOND: 10, RETRY: 60, CO2: { RETRY: 30 } },
    REGISTER_ERROR: { REGISTERING_DEVICE_ERROR: 203 },
  },
  SERVICE: { RULE_SETTING_ERROR: { MAXIMUM_NUMBER_OF_SETTING_RULES_TO_HUB: 401 } },
  TOAST: {
    TYPE: {
      COMFORT: 'comfort',
      CAUTION: 'caution',
      WARNING: 'warning',
      S_WARNING: 'sWarning',
      ALARM: 'alarm',
    },
  },
  SITE_AUTHORIZATION: {
    PERMISSION: {
      CREATE: 'create',
      READ: 'read',
      UPDATE: 'update',
      DELETE: 'delete',
      EXTERNAL_LINK: 'external_link',
      EXTERNAL_UNLINK: 'external_unlink',
    },
  },
  NOT_REQUIRED_SITE_TYPES: { PROFILE_SETTING: ['member'] },
  NOT_REQUIRED_DISPLAY_GROUPS: { PROFILE_SETTING: { ADDRESS: [settings.fixedAddressGroup] } },
} as const;
