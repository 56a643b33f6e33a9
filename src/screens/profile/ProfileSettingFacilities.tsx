import { useStore } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { tAuth } from '@/translations';
import { useAsk } from '@/view/screen/useAsk';

import { toSaveFailure } from './dialogs';
import { FacilityForm } from './FacilityForm';
import type { ProfileData } from './FullProfile';
import { navigateInitialSetting } from './navigateInitialSetting';

/** The last step of the first profile. */
export const ProfileSettingFacilities = ({ route }: ScreenProps<ProfileData>) => {
  const { getState } = useStore<AppState>();
  const { tell } = useAsk();
  return (
    <FacilityForm
      isFirst
      profile={route.params}
      confirmLabel={tAuth('Register')}
      done={() => navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState()))}
      failed={() => tell(toSaveFailure())}
      overlay="none"
    />
  );
};
