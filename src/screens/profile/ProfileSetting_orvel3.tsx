import { useStore } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { useFailureDialog } from '@/screens/common/useFailureDialog';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { tAuth } from '@/translations';
import { useForm } from '@/view/screen/useForm';

import { toSaveFailure } from './dialogs';
import { navigateInitialSetting } from './navigateInitialSetting';
import { ProfileFrame } from './ProfileFrame';
import { shortProfileChecks, ShortProfileFields, toShortProfile } from './ShortProfile';

/** A new home's profile in the short form, with a single step. */
export const ProfileSetting_orvel3 = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const form = useForm({
    start: () => toShortProfile(getState()),
    checks: shortProfileChecks,
    send: ({ address, ...names }) =>
      dispatch(
        domain.actions.profile.saveShortProfile.request({
          ...names,
          isFirst: true,
          attribute: { address },
        }),
      ),
    done: () => navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState())),
    failed: useFailureDialog(toSaveFailure),
    overlay: 'none',
  });
  return (
    <ProfileFrame form={form} confirmLabel={tAuth('Start')}>
      <ShortProfileFields form={form} selectedSite={selectedSite} />
    </ProfileFrame>
  );
};
