import { Activity, useMemo, useState, type ComponentType, type FunctionComponent } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { withCustomScreen } from '@/view/components/hocComponents';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

import type { ProfileData } from '../FullProfile';
import { UserSetting, type UserSettingProps } from './UserSetting';
import { UserSetting_orvel3 } from './UserSetting_orvel3';
import { UserSettingFacilities } from './UserSettingFacilities';

/**
 * A form belongs to its home: nothing of another one shows in it, not even for a frame. It lies below
 * every other setting, and until its first visit it is drawn only when nothing else is to be done.
 */
const resetPerHome = (Screen: ComponentType<UserSettingProps>) => {
  const OfOneHome = ({ navigation, route, selectedSite }: UserSettingProps) => {
    const { isScreenFocused } = useScreenFocus();
    const [isVisited, setIsVisited] = useState(isScreenFocused);
    if (isScreenFocused && !isVisited) setIsVisited(true);
    // The parameters are the header's: the form isn't drawn anew for them.
    const [firstRoute] = useState(route);
    const form = useMemo(
      () => (
        <Screen
          key={selectedSite.id}
          navigation={navigation}
          selectedSite={selectedSite}
          route={firstRoute}
        />
      ),
      [navigation, selectedSite, firstRoute],
    );
    return <Activity mode={isVisited ? 'visible' : 'hidden'}>{form}</Activity>;
  };
  return OfOneHome;
};

export const UserSettingForHome: FunctionComponent<ScreenProps<RouteParams['UserSetting']>> =
  withCustomScreen(
    {
      UserSetting: resetPerHome(UserSetting),
      UserSetting_orvel3: resetPerHome(UserSetting_orvel3),
    },
    'UserSetting',
  );

export const UserSettingFacilitiesForHome: FunctionComponent<ScreenProps<ProfileData>> =
  withCustomScreen({ UserSettingFacilities }, 'UserSettingFacilities');
