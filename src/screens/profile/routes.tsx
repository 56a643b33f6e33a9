import type { NoParams, RouteTable } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { withHeader } from '@/view/components/route';

import type { ProfileData } from './FullProfile';
import { AnyProfileSetting, AnyProfileSettingFacilities } from './variants';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    ProfileSetting: NoParams;
    ProfileSettingFacilities: ProfileData;
  }
}

/** The first profile of a home. */
export const profileRoutes: RouteTable = {
  ProfileSetting: { getComponent: () => AnyProfileSetting, options: { headerShown: false } },
  ProfileSettingFacilities: withHeader(
    () => AnyProfileSettingFacilities,
    () => ({ title: t('Profile Setting') }),
  ),
};
