import type { ComponentProps, ComponentType } from 'react';

import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes, ScreenProps } from '@/platform/navigation/routes';
import { lazyScreen } from '@/screens/common/lazyScreen';
import type { FromMenu } from '@/screens/common/settingRoute';
import { tName } from '@/translations';
import { textOf, withHeader } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Test_Svg: FromMenu;
    Test_Font: FromMenu;
    Test_Button: FromMenu;
    Test_Timer: FromMenu;
  }
}

const toTabs = () => NavigationService.navigate('MainTab');

const ofCatalogue = (Screen: ComponentType<ScreenProps<FromMenu>>) =>
  withHeader<FromMenu>(
    () => Screen,
    (props) => ({
      title: tName(textOf(props, 'label')),
      backPress: () => void toTabs(),
    }),
  );

const icons = ofCatalogue(lazyScreen(async () => (await import('./IconSheet')).IconSheet, toTabs));
const Catalogue = lazyScreen(async () => (await import('./Catalogue')).Catalogue, toTabs);
const catalogueAt = (chapter: ComponentProps<typeof Catalogue>['chapter']) => {
  const KitAt = () => <Catalogue chapter={chapter} />;
  return ofCatalogue(KitAt);
};

/** The catalogue of components and pictures. */
export const catalogueRoutes: FeatureRoutes = {
  DebugStack: {
    Test_Svg: icons,
    Test_Font: catalogueAt('文字'),
    Test_Button: catalogueAt('ボタン'),
    Test_Timer: catalogueAt('タイマー'),
  },
};
