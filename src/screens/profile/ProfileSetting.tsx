import { useRef } from 'react';
import { useStore } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import type { AppState } from '@/store/createAppStore';
import { tAuth } from '@/translations';
import { useForm } from '@/view/screen/useForm';

import type { Facilities } from './facilities';
import {
  fullProfileChecks,
  FullProfileFields,
  toFullProfile,
  toSecondStep,
  type ProfileData,
} from './FullProfile';
import { ProfileFrame } from './ProfileFrame';

/** The first step of a new home's profile. */
export const ProfileSetting = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const { getState } = useStore<AppState>();
  const choices = useRef<Partial<Facilities>>(undefined);
  const form = useForm<ProfileData, boolean>({
    start: () => toFullProfile(getState()),
    checks: fullProfileChecks,
    send: async (profile) =>
      NavigationService.navigate('ProfileSettingFacilities', toSecondStep(profile, choices)),
  });
  return (
    <ProfileFrame form={form} confirmLabel={tAuth('Next')}>
      <FullProfileFields form={form} selectedSite={selectedSite} />
    </ProfileFrame>
  );
};
