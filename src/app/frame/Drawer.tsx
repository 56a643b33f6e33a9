import { createDrawerNavigator, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { memo, useDeferredValue, type ComponentType } from 'react';
import { Platform } from 'react-native';

import type { RouteTable } from '@/platform/navigation/routes';
import { SideMenu } from '@/screens/menu/SideMenu';
import { t } from '@/translations';
import { ErrorBoundary } from '@/view/components/withErrorBoundary';
import { ENTRANCE } from '@/view/motion';
import { wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** The library's own pace keeps the member waiting for the screen that lies behind the menu. */
const toPace = (property: string): object =>
  Platform.OS === 'web' ? { transition: `${property} ${ENTRANCE}ms` } : {};

const Navigator = createDrawerNavigator<Record<string, object | undefined>>();

/**
 * Behind the screen's edge, the menu is in no hurry. It isn't drawn again when the member goes from
 * screen to screen: what it got first goes on working.
 */
const DrawerContent = memo(
  ({ navigation }: DrawerContentComponentProps) =>
    useDeferredValue(true, false) && (
      <ErrorBoundary>
        <SideMenu closeDrawer={() => navigation.closeDrawer()} />
      </ErrorBoundary>
    ),
  () => true,
);
DrawerContent.displayName = 'DrawerContent';

/** The tabs, and beside them what the menu leads to. Only a screen opens the menu, never a swipe. */
export const Drawer = ({ routes }: { routes: RouteTable }) => {
  const { colors } = useTheme();
  return (
    <Navigator.Navigator
      drawerContent={(props) => <DrawerContent {...props} />}
      screenOptions={{
        headerShown: false,
        swipeEnabled: false,
        drawerType: 'front',
        overlayAccessibilityLabel: t('Close the menu'),
        overlayStyle: { backgroundColor: 'rgba(0, 0, 0, 0.7)', ...toPace('opacity') },
        drawerStyle: {
          width: wd(300),
          backgroundColor: colors.surface,
          borderRadius: 0,
          ...toPace('transform'),
        },
      }}
    >
      {Object.entries(routes).map(([name, { getComponent }]) => (
        <Navigator.Screen
          key={name}
          name={name}
          getComponent={getComponent as () => ComponentType}
        />
      ))}
    </Navigator.Navigator>
  );
};
