import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import type { AppState } from '@/store/createAppStore';
import { t } from '@/translations';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';
import { useForm } from '@/view/screen/useForm';

import type { Facilities } from '../facilities';
import {
  fullProfileChecks,
  FullProfileFields,
  toFullProfile,
  toSecondStep,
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
  // A return from the second step keeps the values of both. Leaving the settings ends both steps.
  const choices = useRef<Partial<Facilities>>(undefined);
  useEffect(
    () => navigation.getParent()?.addListener('blur', () => (choices.current = undefined)),
    [navigation],
  );
  const form = useForm<ProfileData, boolean>({
    start: () => toFullProfile(getState()),
    resetOnFocus: () => !choices.current,
    checks: fullProfileChecks,
    send: async (profile) =>
      NavigationService.navigate('UserSettingFacilities', toSecondStep(profile, choices)),
  });
  useUnsavedChangesGuard(screen, form, () => Object.keys(choices.current ?? {}).length > 0);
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
