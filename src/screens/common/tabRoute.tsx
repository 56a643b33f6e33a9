import { DrawerActions } from '@react-navigation/native';
import type { ReactNode } from 'react';

import type { RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { getCachedHeader } from '@/view/components/route';
import { TabHeader } from '@/view/components/uiComponents';

interface TabOptions {
  title: string;
  right?: ReactNode;
}

/** Returns the route of a tab's first screen, with a menu button in its header. */
export const withTabHeader = <Params extends object>(
  getComponent: RouteDefinition<Params>['getComponent'],
  useHeader: () => TabOptions,
): RouteDefinition<Params> => {
  const Header = ({ navigation }: Pick<ScreenProps<Params>, 'navigation'>) => {
    const { title, right } = useHeader();
    const openMenu = () => navigation.dispatch(DrawerActions.openDrawer());
    return <TabHeader title={title} onMenuPress={openMenu} renderRight={right} />;
  };
  return {
    getComponent,
    options: ({ navigation, route }) => ({
      header: () => getCachedHeader(route, () => <Header navigation={navigation} />),
    }),
  };
};
