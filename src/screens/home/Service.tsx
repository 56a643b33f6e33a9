import { DrawerActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import { env } from '@/config/env';
import { analytics } from '@/platform/analytics';
import { incomingLinks } from '@/platform/incomingLinks';
import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { ThemeView } from '@/view/components/uiComponents';
import { useIsLargePrint } from '@/view/useFontScale';

import { ServiceDialogs } from './dialogs/ServiceDialogs';
import { ServiceCardList } from './ServiceCardList';
import { useFirmwareCheck, type ArrivalParams } from './useFirmwareCheck';
import { WeatherCard } from './weather/WeatherCard';

const SHARE_REQUEST = '://shareRequest';

/** The home tab: how the household is doing, at a glance. */
export const Service = (props: ScreenProps<ArrivalParams>) => {
  const { navigation } = props;
  const dispatch = useAppDispatch();
  useFirmwareCheck(props);
  // In large print it would leave no room for the cards.
  const isLarge = useIsLargePrint();
  useHomeGroup();

  // Who is invited to another home finds the invitation in the menu.
  useEffect(() => {
    const listen = () =>
      incomingLinks.addListener((address) => {
        if (!address.includes(SHARE_REQUEST)) return;
        dispatch(core.actions.site.fetchSites.request());
        navigation.dispatch(DrawerActions.openDrawer());
      });
    // While the home waits out of sight, there is no menu to open.
    let stop = navigation.addListener('focus', () => {
      stop();
      stop = listen();
    });
    return () => stop();
  }, [navigation, dispatch]);

  return (
    <ThemeView tabBarVisible>
      <ServiceCardList {...props} below={isLarge && <WeatherCard />} />
      {isLarge ? null : <WeatherCard />}
      <ServiceDialogs />
    </ThemeView>
  );
};

/** What is counted belongs to the group of the home with which the member came. */
const useHomeGroup = () => {
  const { groupId, customerIdInGroup } = useSelector(core.selectors.site.getSelectedSite);
  const count = useEffectEvent(() =>
    analytics.setUserProperties({ groupId, customerIdInGroup, envMode: env.mode }),
  );
  useEffect(() => count(), []);
};
