import { useStore } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { useFailureDialog } from '@/screens/common/useFailureDialog';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { tAuth } from '@/translations';

import { toSaveFailure } from './dialogs';
import { FacilityForm } from './FacilityForm';
import type { SecondStepParams } from './FullProfile';
import { navigateInitialSetting } from './navigateInitialSetting';

/** The second step of a new home's profile. */
export const ProfileSettingFacilities = ({ route }: ScreenProps<SecondStepParams>) => {
  const { getState } = useStore<AppState>();
  return (
    <FacilityForm
      isFirst
      profile={route.params}
      confirmLabel={tAuth('Register')}
      done={() => navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState()))}
      failed={useFailureDialog(toSaveFailure)}
      overlay="none"
    />
  );
};
