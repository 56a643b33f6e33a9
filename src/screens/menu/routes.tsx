import { NavigationService } from '@/platform/navigation';
import type { RouteDefinition, RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { DEVICE_NAME } from '@/config/constants';
import { SwitchingContract } from '@/screens/appService/contract/SwitchingContract';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { t, tName, type TextKey } from '@/translations';
import { HelpButton } from '@/view/components/HeaderButton';
import { hasParam, textOf, withHeader } from '@/view/components/route';
import { WebView } from '@/view/components/WebView';

import { PrivacyTerms } from './PrivacyTerms';

const toTabs = () => void NavigationService.navigate('MainTab');

/** Leads back to the tabs, however the member came here. */
const toTabsRoute = (
  getComponent: RouteDefinition['getComponent'],
  title: TextKey,
  hasHelp = false,
) =>
  withHeader(getComponent, () => ({
    title: t(title),
    backPress: toTabs,
    right: hasHelp && <HelpButton />,
  }));

const titled = (title: TextKey) => withHeader(getNotAvailable, () => ({ title: t(title) }));
const named = (parameter: string) =>
  withHeader(getNotAvailable, (props) => ({ title: tName(textOf(props, parameter)) }));

const toDeviceSettingTitle = (props: ScreenProps) => {
  const model = textOf(props, 'model') as keyof typeof DEVICE_NAME;
  return hasParam(props, 'switchingEnv')
    ? t('Development (switching environment)')
    : t('Device name registration', { device: tName(DEVICE_NAME[model]) });
};

/** The settings of the member and of the home, opened from the menu. */
export const settingRoutes: RouteTable = {
  UserSetting: withHeader(getNotAvailable, (props) => {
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
  PushSetting: toTabsRoute(getNotAvailable, 'Push Setting'),
  ShareSiteSetting: toTabsRoute(getNotAvailable, 'Watch setting', true),
  SettingDeviceList: toTabsRoute(getNotAvailable, 'Device Info'),
  Notice: toTabsRoute(() => WebView, 'Notice'),
  FAQ: toTabsRoute(getNotAvailable, 'FAQ'),
  PointExchangeHistory: toTabsRoute(getNotAvailable, 'Point exchange history'),
  SwitchingContract: toTabsRoute(
    () => SwitchingContract,
    'Contract information display switching',
    true,
  ),
  PrivacyTerms: toTabsRoute(() => PrivacyTerms, 'Privacy Terms'),
  UserInfo: withHeader(getNotAvailable, (props) => ({ title: textOf(props, 'title') })),
  ContactUs: titled('Contact Us'),
  DeviceSetting: withHeader(getNotAvailable, (props) => ({
    title: toDeviceSettingTitle(props),
    backPress: () => void NavigationService.navigate('SettingDeviceList'),
  })),
  MappingSetting: withHeader(getNotAvailable, (props) => ({
    title: t('Connect the sensor'),
    visibleBackPress: textOf(props, 'screen') !== 'WifiSetting',
  })),
  EditDeviceSetting: withHeader(getNotAvailable, (props) => ({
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
