import { lazy, Suspense, type ComponentType } from 'react';

import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes } from '@/platform/navigation/routes';
import type { FromMenu } from '@/screens/common/settingRoute';
import { tName } from '@/translations';
import { Loading } from '@/view/components/Loading';
import { textOf, withHeader } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Test_Svg: FromMenu;
    Test_Font: FromMenu;
    Test_Button: FromMenu;
    Test_Timer: FromMenu;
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
  return withHeader<FromMenu>(
    () => WhenOpened,
    (props) => ({
      title: tName(textOf(props, 'label')),
      backPress: () => void NavigationService.navigate('MainTab'),
    }),
  );
};

const icons = whenOpened(async () => (await import('./IconSheet')).IconSheet);
const kit = whenOpened(async () => (await import('./Catalogue')).Catalogue);

/** Every piece that screens are drawn with, to look at. */
export const catalogueRoutes: FeatureRoutes = {
  DebugStack: { Test_Svg: icons, Test_Font: kit, Test_Button: kit, Test_Timer: kit },
};
