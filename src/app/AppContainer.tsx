import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { afterPaint } from '@/platform/afterPaint';
import { appState } from '@/platform/appState';
import { longBackground } from '@/platform/appState/longBackground';
import { getActiveRoute, NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import { useAppDispatch } from '@/store/hooks';
import { useTheme } from '@/view/theme';

import './levers';
import { GlobalDialogs } from './GlobalDialogs';
import { RootSwitch } from './RootSwitch';
import { rootRoutes } from './routeTable';

const { setTopLevelNavigator } = NavigationService;
NavigationService.setRoutes(rootRoutes);

/** Milliseconds after which a new screen has rendered its stored data. */
const RENDER_TIME = 300;

/** The navigators, and the dialogs above all screens. */
export const AppContainer = ({ firstRoute }: { firstRoute: string }) => {
  const dispatch = useAppDispatch();
  const { colors, dark } = useTheme();
  const previous = useRef<NavigationState>(undefined);

  useEffect(() => {
    let last = appState.getCurrent();
    afterPaint(() => dispatch(domain.actions.notification.badge.removeBadge()));
    return appState.addListener((next) => {
      if (last !== 'active' && next === 'active') {
        dispatch(energyservice.actions.app.state.foreground({}));
        dispatch(domain.actions.notification.badge.removeBadge());
      }
      last = next;
    });
  }, [dispatch]);

  useEffect(
    () =>
      longBackground.addListener(() => dispatch(energyservice.actions.app.state.backFromAway())),
    [dispatch],
  );

  const handleNavigationChange = (next: NavigationState | undefined) => {
    const [from, to] = [getActiveRoute(previous.current), getActiveRoute(next)];
    previous.current = next;
    if (!to || from?.name === to.name) return;
    dispatch(domain.actions.ui.saveCurrentScreen(to.name));
    // These actions follow after the new screen is visible, so that they don't delay it.
    afterPaint(() => dispatch(energyservice.actions.app.state.focus({ screen: to.name })));
    afterPaint(() => {
      dispatch(
        domain.actions.log.logCurrentScreen({
          prevScreen: from?.name ?? null,
          currentScreen: to.name,
          action: { params: to.params },
        }),
      );
    }, RENDER_TIME);
  };

  const theme = useMemo(
    () => ({
      dark,
      colors: {
        primary: colors.primary,
        background: colors.background,
        card: colors.surface,
        text: colors.text,
        border: colors.border,
        notification: colors.secondary,
      },
      fonts,
    }),
    [colors, dark],
  );

  return (
    <View style={styles.fill}>
      <NavigationContainer
        theme={theme}
        ref={setTopLevelNavigator}
        documentTitle={{ enabled: false }}
        onReady={() => afterPaint(() => handleNavigationChange(NavigationService.getRootState()))}
        onStateChange={handleNavigationChange}
      >
        <RootSwitch routes={rootRoutes} first={firstRoute} />
      </NavigationContainer>
      <GlobalDialogs />
    </View>
  );
};

const font = (fontWeight: '400' | '700') => ({ fontFamily: 'System', fontWeight });
const fonts = { regular: font('400'), medium: font('400'), bold: font('700'), heavy: font('700') };

const styles = StyleSheet.create({ fill: { flex: 1 } });
