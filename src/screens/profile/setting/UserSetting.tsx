import { useEffect, useRef } from 'react';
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
  const { navigation } = screen;
  // A return from the second step keeps the values. Leaving the settings ends both steps.
  const hasSecondStep = useRef(false);
  useEffect(
    () => navigation.getParent()?.addListener('blur', () => (hasSecondStep.current = false)),
    [navigation],
  );
  const form = useForm<ProfileData, boolean>({
    start: () => toFullProfile(getState()),
    resetOnFocus: () => !hasSecondStep.current,
    checks: fullProfileChecks,
    send: async (profile) => {
      hasSecondStep.current = true;
      return NavigationService.navigate('UserSettingFacilities', profile);
    },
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
