import type { RouteTable } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { withHeader } from '@/view/components/route';
import { withCustomScreen } from '@/view/components/withCustomScreen';

import { ProfileSetting } from './ProfileSetting';
import { ProfileSetting_orvel3 } from './ProfileSetting_orvel3';
import { ProfileSettingFacilities } from './ProfileSettingFacilities';

/** The first profile of a home. */
export const profileRoutes: RouteTable = {
  ProfileSetting: {
    component: withCustomScreen({ ProfileSetting, ProfileSetting_orvel3 }, 'ProfileSetting'),
    options: { headerShown: false },
  },
  ProfileSettingFacilities: withHeader(
    withCustomScreen({ ProfileSettingFacilities }, 'ProfileSettingFacilities'),
    () => ({ title: t('Profile Setting') }),
  ),
};
