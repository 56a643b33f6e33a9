import type { ScreenProps } from '@/platform/navigation/routes';
import { useGoneNotice } from '@/screens/common/useGoneNotice';
import { t } from '@/translations';

import { FacilityForm } from '../FacilityForm';
import type { ProfileData } from '../FullProfile';
import { useSavedProfile } from './useProfileSetting';

/** What the selected home has. */
export const UserSettingFacilities = ({ route }: ScreenProps<ProfileData>) => (
  <FacilityForm
    profile={route.params}
    confirmLabel={t('Update')}
    done={useSavedProfile()}
    failed={useGoneNotice()}
  />
);
