import type { IconKey } from '@/assets/icons';
import type { TextKey } from '@/translations';

export const MENU = {
  USER_SETTING: 'UserSetting',
  PUSH_SETTING: 'PushSetting',
  SHARE_SITE_SETTING: 'ShareSiteSetting',
  SETTING_DEVICE_LIST: 'SettingDeviceList',
  NOTICE: 'Notice',
  FAQ: 'FAQ',
  PRIVACY_TERMS: 'PrivacyTerms',
  PAST_ELECTRICITY_BILL: 'PastElectricityBill',
  POINT_EXCHANGE_HISTORY: 'PointExchangeHistory',
  SWITCHING_CONTRACT: 'SwitchingContract',
  WISHING_TO_WITHDRAW: 'WishingToWithdraw',
} as const;

export const DEBUG = {
  SWITCHING_ENV: 'AddDevice',
  SERIAL_NUMBER_SETTING: 'SerialNumberSetting',
  TOUCH_SEARCH: 'TouchSearch',
  TOUCH_READER: 'TouchReader',
  TEST_SVG: 'Test_Svg',
  TEST_FONT: 'Test_Font',
  TEST_BUTTON: 'Test_Button',
  TEST_TIMER: 'Test_Timer',
} as const;

export type MenuAction = 'onPressPastElectricityBill' | 'onPressFAQ' | 'onPressWishingToWithDraw';

export interface SettingMenuItem {
  id: string;
  label: string;
  icon?: IconKey;
  /** The route that the row opens. */
  screen?: string;
  params?: object;
  actionId?: MenuAction;
}

export interface MenuSection {
  data: readonly SettingMenuItem[];
}

const toRow = (
  id: string,
  label: TextKey,
  icon: IconKey,
  more: Partial<SettingMenuItem> = { screen: id },
): SettingMenuItem => ({ id, label, icon, ...more });

export const SETTING_MENU: { user: SettingMenuItem; menu: readonly MenuSection[] } = {
  user: {
    id: MENU.USER_SETTING,
    label: 'Profile Setting',
    screen: MENU.USER_SETTING,
    params: { visibleBackPress: true },
  },
  menu: [
    {
      data: [
        toRow(MENU.PAST_ELECTRICITY_BILL, 'past electricity prices', 'visualize_past_electricity', {
          actionId: 'onPressPastElectricityBill',
        }),
        toRow(MENU.POINT_EXCHANGE_HISTORY, 'Point exchange history', 'point_exchange'),
        toRow(MENU.SWITCHING_CONTRACT, 'Switching Contract', 'visualize_contract_switching'),
        toRow(MENU.FAQ, 'FAQ', 'faq', { actionId: 'onPressFAQ' }),
        toRow(MENU.PRIVACY_TERMS, 'Privacy Terms', 'term'),
        toRow(MENU.WISHING_TO_WITHDRAW, 'WishingToWithdraw', 'door', {
          actionId: 'onPressWishingToWithDraw',
        }),
      ],
    },
    { data: [toRow('signOut', 'Sign Out', 'logout', {})] },
  ],
};

const toDebugRow = (id: string, label: string): SettingMenuItem => ({ id, label, screen: id });

export const debugMenus: readonly MenuSection[] = [
  {
    data: [
      toRow(DEBUG.SWITCHING_ENV, 'Development (switching environment)', 'logout', {
        screen: DEBUG.SWITCHING_ENV,
        params: { model: 'orvel', switchingEnv: true },
      }),
      toRow('deleteSite', 'Delete site', 'logout', {}),
    ],
  },
  {
    data: [
      toDebugRow(DEBUG.SERIAL_NUMBER_SETTING, 'S/N設定'),
      toDebugRow(DEBUG.TOUCH_SEARCH, 'TouchSearch'),
      toDebugRow(DEBUG.TOUCH_READER, '[ENERTALK]TouchReader'),
      toDebugRow(DEBUG.TEST_SVG, 'Svg test'),
      toDebugRow(DEBUG.TEST_FONT, 'Font test'),
      toDebugRow(DEBUG.TEST_BUTTON, 'Button test'),
      toDebugRow(DEBUG.TEST_TIMER, 'Timer test'),
    ],
  },
];
