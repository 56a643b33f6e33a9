import { lazy, Suspense, type ComponentType } from 'react';

import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes, RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { t, tName } from '@/translations';
import { Loading } from '@/view/components/Loading';
import { textOf, withHeader } from '@/view/components/route';

interface FromDebugMenu {
  label?: string;
  siteId?: string;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    OrvelDebug: FromDebugMenu;
    TouchDebug: FromDebugMenu;
    SerialNumberSetting: FromDebugMenu;
    TouchSearch: FromDebugMenu;
    TouchReader: FromDebugMenu;
    Test_Svg: FromDebugMenu;
    Test_Font: FromDebugMenu;
    Test_Button: FromDebugMenu;
    Test_Timer: FromDebugMenu;
  }
}

/** Members never open these, so they don't load them either. */
const whenOpened = (load: () => Promise<ComponentType>) => {
  const Screen = lazy(async () => ({ default: await load() }));
  const WhenOpened = () => (
    <Suspense fallback={<Loading visible noModal />}>
      <Screen />
    </Suspense>
  );
  return WhenOpened;
};

const Icons = whenOpened(async () => (await import('@/screens/catalogue/IconSheet')).IconSheet);
const Kit = whenOpened(async () => (await import('@/screens/catalogue/Catalogue')).Catalogue);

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

/** Screens for those who test the app. */
export const debugRoutes: FeatureRoutes = {
  DebugStack: {
    OrvelDebug: leadingTo('SettingDeviceList', getNotAvailable, () => 'Orvel Debug'),
    TouchDebug: leadingTo('SettingDeviceList', getNotAvailable, () => 'Touch Debug'),
    SerialNumberSetting: leadingTo('MainTab', getNotAvailable, toLabel),
    TouchSearch: leadingTo('MainTab', getNotAvailable, () => t('Sensor check')),
    TouchReader: leadingTo('MainTab', getNotAvailable, () => 'TouchReader'),
    Test_Svg: leadingTo('MainTab', () => Icons, toLabel),
    Test_Font: leadingTo('MainTab', () => Kit, toLabel),
    Test_Button: leadingTo('MainTab', () => Kit, toLabel),
    Test_Timer: leadingTo('MainTab', () => Kit, toLabel),
  },
};
