import { useStore } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import type { AppState } from '@/store/createAppStore';
import { tAuth } from '@/translations';
import { useForm } from '@/view/screen/useForm';

import {
  fullProfileChecks,
  FullProfileFields,
  toFullProfile,
  type ProfileData,
} from './FullProfile';
import { ProfileFrame } from './ProfileFrame';

/** The first step of a new home's profile. */
export const ProfileSetting = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const { getState } = useStore<AppState>();
  const form = useForm<ProfileData, boolean>({
    start: () => toFullProfile(getState()),
    checks: fullProfileChecks,
    send: async (profile) => NavigationService.navigate('ProfileSettingFacilities', profile),
  });
  return (
    <ProfileFrame form={form} confirmLabel={tAuth('Next')}>
      <FullProfileFields form={form} selectedSite={selectedSite} />
    </ProfileFrame>
  );
};
