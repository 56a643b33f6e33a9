import type { NoParams, RouteTable } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { withHeader } from '@/view/components/route';

import type { SecondStepParams } from './FullProfile';
import { ProfileSettingForHome, ProfileSettingFacilitiesForHome } from './variants';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    ProfileSetting: NoParams;
    ProfileSettingFacilities: SecondStepParams;
  }
}

/** The profile of a new home, which is required. */
export const profileRoutes: RouteTable = {
  ProfileSetting: { getComponent: () => ProfileSettingForHome, options: { headerShown: false } },
  ProfileSettingFacilities: withHeader(
    () => ProfileSettingFacilitiesForHome,
    () => ({ title: t('Profile Setting') }),
  ),
};
