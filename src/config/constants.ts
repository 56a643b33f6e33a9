import type { IconKey } from '@/assets/icons';
import ratocPicture from '@/assets/images/device/product_ratoc.svg';
import sensorPicture from '@/assets/images/device/product_sensor_package.svg';
import starterKitPicture from '@/assets/images/device/product_starterkit_package.svg';
import wifi0 from '@/assets/images/device/image_device_signal_wifi_0.svg';
import wifi1 from '@/assets/images/device/image_device_signal_wifi_1.svg';
import wifi2 from '@/assets/images/device/image_device_signal_wifi_2.svg';
import wifi3 from '@/assets/images/device/image_device_signal_wifi_3.svg';
import wifi4 from '@/assets/images/device/image_device_signal_wifi_4.svg';
import type { TextKey } from '@/translations';
import { hp } from '@/view/sizes';

import { APP_ID } from './env';
import { settings } from './settings';

/** Many people tap everything twice. A second tap within this time belongs to the first. */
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

/** The kinds of the dialogs that a screen shows itself. The global dialog writes them in capitals. */
export const DIALOG = {
  TYPE: { OK: 'ok', ERROR: 'error', INFO: 'info', ALERT: 'alert' },
} as const;

export type ScreenDialogType = (typeof DIALOG.TYPE)[keyof typeof DIALOG.TYPE];

/** What a device of each model is called: keys of the texts, but for a maker's own name. */
export const DEVICE_NAME = {
  orvel: 'ORVEL Hub',
  orvelm: 'ORVEL Cellular',
  orvel3: 'ORVEL Cellular',
  touch: 'ORVEL Sensor',
  co2: 'ORVEL CO2 Sensor',
  ratoc: 'RATOC',
  gasalarm: 'Gas Alarm',
} as const;

export interface DevicePackage {
  id: string;
  model: string;
  name: TextKey;
  label: TextKey;
  title?: TextKey;
  desc?: TextKey;
  showName?: TextKey;
  icon?: IconKey;
  iconProps?: { height: number; width: number; useSvgCss: true };
  image?: number;
}

const toIconProps = (height: number, width: number) =>
  ({ height: hp(height), width: hp(width), useSvgCss: true }) as const;

/** The kits that a member can register. Texts are keys. */
export const PACKAGE = {
  GAS_ALARM: {
    id: 'GAS_ALARM',
    name: 'Gas Alarm',
    label: 'Gas Alarm',
    icon: 'gasAlarmFront',
    model: 'gasalarm',
  },
  STARTER_KIT: {
    id: 'STARTER_KIT',
    name: 'Starter Kit',
    label: 'ORVEL Starter Kit',
    image: starterKitPicture,
    model: 'orvel',
  },
  ORVEL_CELLULAR_M: {
    id: 'ORVEL_CELLULAR_M',
    name: 'ORVEL Cellular',
    label: 'ORVEL Cellular Kit(M)',
    title: 'Product registration',
    icon: 'cellularPlain',
    iconProps: toIconProps(15.11, 8.69),
    showName: 'ORVEL HUB',
    model: 'orvelm',
  },
  ORVEL_CELLULAR_3: {
    id: 'ORVEL_CELLULAR_3',
    name: 'ORVEL Cellular(3)',
    label: 'ORVEL Cellular Kit(3)',
    title: 'Product registration',
    icon: 'cellularPlain',
    iconProps: toIconProps(15.11, 8.69),
    showName: 'ORVEL HUB',
    model: 'orvel3',
  },
  SENSOR: {
    id: 'SENSOR',
    name: 'ORVEL Sensor',
    label: 'ORVEL Sensor Kit',
    image: sensorPicture,
    model: 'touch',
  },
  CO2: {
    id: 'CO2',
    name: 'ORVEL Co2 Sensor',
    label: 'ORVEL CO2 Sensor Kit',
    title: 'Product registration',
    desc: '* Orvel hub cellular model is required for use.',
    icon: 'co2Plain',
    iconProps: toIconProps(15.11, 6.82),
    showName: 'ORVEL SENSOR',
    model: 'co2',
  },
  CONTROL_DEVICE: {
    id: 'CONTROL_DEVICE',
    name: 'Smart Remote Controller',
    label: 'Smart Remote Controller',
    desc: 'Home appliance remote control body (RS-WFI REX 4 or 3) is necessary to use.',
    image: ratocPicture,
    model: 'ratoc',
  },
} as const satisfies Record<string, DevicePackage>;

interface LinkingTexts {
  id: string;
  label: string;
  title?: TextKey;
  desc: readonly TextKey[];
}

const LINK_HEATER =
  'By linking, you can operate your home water heater from the Orvel app. When registration is completed with the dedicated application, it will be possible to link.';

export const APP_CONSTANT = {
  INPUT: { TYPE: { TEXT: 'text', RADIO: 'radio', CHECKBOX: 'checkbox' } },
  USER_INITIAL: {
    ERROR: { DUPLICATE_ENTRY: 100, INVALID_CUSTOMERID: 400, NOT_FOUND_CUSTOMERID: 404 },
  },
  DEVICE: {
    /** What each hub can carry. */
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
    /** Seconds of a search over Bluetooth. */
    SCAN_TIME: { FIRST: 3, SECOND: 10, RETRY: 60, CO2: { RETRY: 30 } },
    REGISTER_ERROR: { REGISTERING_DEVICE_ERROR: 203 },
  },
  SERVICE: { RULE_SETTING_ERROR: { MAXIMUM_NUMBER_OF_SETTING_RULES_TO_HUB: 401 } },
  RSSI_ICON: {
    RSSI_LEVEL_0: wifi0,
    RSSI_LEVEL_1: wifi1,
    RSSI_LEVEL_2: wifi2,
    RSSI_LEVEL_3: wifi3,
    RSSI_LEVEL_4: wifi4,
  },
  TOAST: {
    TYPE: {
      COMFORT: 'comfort',
      CAUTION: 'caution',
      WARNING: 'warning',
      S_WARNING: 'sWarning',
      ALARM: 'alarm',
    },
  },
  EXTERNAL_SERVICES: {
    enertalk: {
      id: 'enertalk',
      label: 'enertalk',
      desc: [
        'By linking, you can check the amount of electricity used at home with the Orvel app. Once you have purchased the EneTalk main unit and completed registration with the dedicated app, you will be able to collaborate.',
      ],
    },
    noritz_2020: {
      id: 'noritz_2020',
      label: 'noritz_2020',
      desc: [LINK_HEATER, 'Compatible models Noritz wireless LAN compatible remote control'],
    },
    purpose_2020: {
      id: 'purpose_2020',
      label: 'purpose_2020',
      desc: [
        LINK_HEATER,
        'Compatible models Wireless LAN compatible remote controller made by Purpose (900 series)',
      ],
    },
    sony_mfl: {
      id: 'sony_mfl',
      label: 'sony_mfl',
      desc: [
        'By linking, you can operate your home lighting and home appliances from the Orvel app. When registration is completed with the dedicated app, you will be able to collaborate.',
        'Compatible models SONY multifunction light',
      ],
    },
    tamsen_energy: {
      id: 'tamsen_energy',
      label: 'tamsen_energy',
      title: 'Electric service usage settings',
      desc: [
        'By linking, you will be able to check the amount of electricity used this month and the point acquisition status of the power saving challenge with the Orvel app.',
      ],
    },
  } satisfies Record<string, LinkingTexts>,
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
