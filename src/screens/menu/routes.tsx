import { NavigationService } from '@/platform/navigation';
import type { RouteDefinition, RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { DEVICE_NAME } from '@/config/constants';
import { SwitchingContract } from '@/screens/appService/contract/SwitchingContract';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { t, tName, type TextKey } from '@/translations';
import { HelpButton } from '@/view/components/HeaderButton';
import { hasParam, textOf, withHeader } from '@/view/components/route';
import { WebView } from '@/view/components/WebView';

import { PrivacyTerms } from './PrivacyTerms';

const toTabs = () => void NavigationService.navigate('MainTab');

/** Leads back to the tabs, however the member came here. */
const toTabsRoute = (component: RouteDefinition['component'], title: TextKey, hasHelp = false) =>
  withHeader(component, () => ({
    title: t(title),
    backPress: toTabs,
    right: hasHelp && <HelpButton />,
  }));

const titled = (title: TextKey) => withHeader(NotAvailable, () => ({ title: t(title) }));
const named = (parameter: string) =>
  withHeader(NotAvailable, (props) => ({ title: tName(textOf(props, parameter)) }));

const toDeviceSettingTitle = (props: ScreenProps) => {
  const model = textOf(props, 'model') as keyof typeof DEVICE_NAME;
  return hasParam(props, 'switchingEnv')
    ? t('Development (switching environment)')
    : t('Device name registration', { device: tName(DEVICE_NAME[model]) });
};

/** The settings of the member and of the home, opened from the menu. */
export const settingRoutes: RouteTable = {
  UserSetting: withHeader(NotAvailable, (props) => {
    const { onBackPress, visibleBackPress } = (props.route.params ?? {}) as {
      onBackPress?: () => void;
      visibleBackPress?: boolean;
    };
    return {
      title: tName(textOf(props, 'label')),
      backPress: onBackPress,
      visibleBackPress: visibleBackPress !== false,
      right: <HelpButton />,
    };
  }),
  UserSettingFacilities: titled('Profile Setting'),
  PushSetting: toTabsRoute(NotAvailable, 'Push Setting'),
  ShareSiteSetting: toTabsRoute(NotAvailable, 'Watch setting', true),
  SettingDeviceList: toTabsRoute(NotAvailable, 'Device Info'),
  Notice: toTabsRoute(WebView, 'Notice'),
  FAQ: toTabsRoute(NotAvailable, 'FAQ'),
  PointExchangeHistory: toTabsRoute(NotAvailable, 'Point exchange history'),
  SwitchingContract: toTabsRoute(SwitchingContract, 'Contract information display switching', true),
  PrivacyTerms: toTabsRoute(PrivacyTerms, 'Privacy Terms'),
  UserInfo: withHeader(NotAvailable, (props) => ({ title: textOf(props, 'title') })),
  ContactUs: titled('Contact Us'),
  DeviceSetting: withHeader(NotAvailable, (props) => ({
    title: toDeviceSettingTitle(props),
    backPress: () => void NavigationService.navigate('SettingDeviceList'),
  })),
  MappingSetting: withHeader(NotAvailable, (props) => ({
    title: t('Connect the sensor'),
    visibleBackPress: textOf(props, 'screen') !== 'WifiSetting',
  })),
  EditDeviceSetting: withHeader(NotAvailable, (props) => ({
    title: tName(`Setting ${textOf(props, 'model')}`),
  })),
  EditExternalServiceSetting: named('serviceId'),
  SensorMagnetic: titled('Magnet open / close operation check'),
  WifiResetting: titled('Wi-Fi resetting'),
  SettingStack_AddDevice: named('title'),
  SettingStack_WifiSelector: titled('Wi-Fi select'),
  SettingStack_WifiSetting: titled('Wi-Fi setting'),
  SettingStack_OrvelMSetting: named('title'),
  SettingStack_Orvel3Setting: named('title'),
  SettingStack_SensorFinder: titled('Device status check'),
};
