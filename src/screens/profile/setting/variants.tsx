import { Activity, useMemo, useState, type ComponentType, type FunctionComponent } from 'react';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { withCustomScreen } from '@/view/components/hocComponents';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

import type { SecondStepParams } from '../FullProfile';
import { UserSetting, type UserSettingProps } from './UserSetting';
import { UserSetting_orvel3 } from './UserSetting_orvel3';
import { UserSettingFacilities } from './UserSettingFacilities';

/**
 * Gives each home a new form, so that values of another home are never visible. Every other setting
 * opens above the form. Until its first visit, `Activity` therefore renders it with low priority.
 */
const resetPerHome = (Screen: ComponentType<UserSettingProps>) => {
  const OfOneHome = ({ navigation, route, selectedSite }: UserSettingProps) => {
    const { isScreenFocused } = useScreenFocus();
    const [isVisited, setIsVisited] = useState(isScreenFocused);
    if (isScreenFocused && !isVisited) setIsVisited(true);
    // Only the header uses the parameters, so their changes don't render the form.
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

export const UserSettingFacilitiesForHome: FunctionComponent<ScreenProps<SecondStepParams>> =
  withCustomScreen({ UserSettingFacilities }, 'UserSettingFacilities');
