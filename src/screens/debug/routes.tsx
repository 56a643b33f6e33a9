import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes, RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { whenOpened } from '@/screens/common/whenOpened';
import { t, tName } from '@/translations';
import { textOf, withHeader } from '@/view/components/route';

interface FromDebugMenu {
  label?: string;
  siteId?: string;
  deviceId?: string;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    OrvelDebug: FromDebugMenu;
    TouchDebug: FromDebugMenu;
    SerialNumberSetting: FromDebugMenu;
    TouchSearch: FromDebugMenu;
    TouchReader: FromDebugMenu;
  }
}

const leadingTo = (
  back: 'SettingDeviceList' | 'MainTab',
  getComponent: RouteDefinition<FromDebugMenu>['getComponent'],
  toTitle: (props: ScreenProps<FromDebugMenu>) => string,
) =>
  withHeader(getComponent, (props) => ({
    title: toTitle(props),
    backPress: () => void NavigationService.navigate(back),
  }));

const toLabel = (props: ScreenProps<FromDebugMenu>) => tName(textOf(props, 'label'));

const OrvelDebug = whenOpened(
  async () => (await import('./records/DeviceRecords')).OrvelDebugScreen,
);
const TouchDebug = whenOpened(
  async () => (await import('./records/DeviceRecords')).TouchDebugScreen,
);
const SerialNumberSetting = whenOpened(
  async () => (await import('./customerId/SerialNumberSetting')).SerialNumberSetting,
);
const TouchSearch = whenOpened(async () => (await import('./TouchSearch')).TouchSearch);
const TouchReader = whenOpened(async () => (await import('./TouchReader')).TouchReader);

/** Screens for those who test the app. */
export const debugRoutes: FeatureRoutes = {
  DebugStack: {
    OrvelDebug: leadingTo(
      'SettingDeviceList',
      () => OrvelDebug,
      () => 'Orvel Debug',
    ),
    TouchDebug: leadingTo(
      'SettingDeviceList',
      () => TouchDebug,
      () => 'Touch Debug',
    ),
    SerialNumberSetting: leadingTo('MainTab', () => SerialNumberSetting, toLabel),
    TouchSearch: leadingTo(
      'MainTab',
      () => TouchSearch,
      () => t('Sensor check'),
    ),
    TouchReader: leadingTo(
      'MainTab',
      () => TouchReader,
      () => 'TouchReader',
    ),
  },
};
