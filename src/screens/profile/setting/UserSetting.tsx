import { useStore } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import type { AppState } from '@/store/createAppStore';
import { t } from '@/translations';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';
import { useForm } from '@/view/screen/useForm';

import {
  fullProfileChecks,
  FullProfileFields,
  toFullProfile,
  type ProfileData,
} from '../FullProfile';
import { SettingForm } from './SettingForm';
import { useUnsavedChangesGuard } from './useProfileSetting';

export interface UserSettingProps extends ScreenProps {
  selectedSite: Partial<SiteRecord>;
}

/** The first step of the profile in the settings. `UserSettingFacilities` then saves both steps. */
export const UserSetting = ({ selectedSite, ...screen }: UserSettingProps) => {
  const { getState } = useStore<AppState>();
  const form = useForm<ProfileData, boolean>({
    start: () => toFullProfile(getState()),
    resetOnFocus: true,
    checks: fullProfileChecks,
    send: async (profile) => NavigationService.navigate('UserSettingFacilities', profile),
  });
  useUnsavedChangesGuard(screen, form);
  const disabled = !checkSiteAuthorization({ site: selectedSite }).update;
  return (
    <SettingForm
      form={form}
      confirmLabel={t('Next')}
      disabledConfirm={disabled}
      idLabel={t('WEB inquiry ID')}
      homeId={selectedSite.customerIdInGroup}
    >
      <FullProfileFields form={form} selectedSite={selectedSite} disabled={disabled} />
    </SettingForm>
  );
};
