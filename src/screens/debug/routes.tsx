import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes, RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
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

const TouchSearch = whenOpened(async () => (await import('./TouchSearch')).TouchSearch);
const TouchReader = whenOpened(async () => (await import('./TouchReader')).TouchReader);

/** Screens for those who test the app. */
export const debugRoutes: FeatureRoutes = {
  DebugStack: {
    OrvelDebug: leadingTo('SettingDeviceList', getNotAvailable, () => 'Orvel Debug'),
    TouchDebug: leadingTo('SettingDeviceList', getNotAvailable, () => 'Touch Debug'),
    SerialNumberSetting: leadingTo('MainTab', getNotAvailable, toLabel),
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
