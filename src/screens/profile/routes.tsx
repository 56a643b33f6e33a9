import type { RouteTable } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { withHeader } from '@/view/components/route';

import { AnyProfileSetting, AnyProfileSettingFacilities } from './variants';

/** The first profile of a home. */
export const profileRoutes: RouteTable = {
  ProfileSetting: { getComponent: () => AnyProfileSetting, options: { headerShown: false } },
  ProfileSettingFacilities: withHeader(
    () => AnyProfileSettingFacilities,
    () => ({ title: t('Profile Setting') }),
  ),
};
