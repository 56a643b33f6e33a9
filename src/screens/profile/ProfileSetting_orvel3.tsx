import { useStore } from 'react-redux';

import type { SiteAddress, SiteRecord } from '@/api/site';
import { core } from '@/store/core';
import { existsAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { FormImage } from '@/store/domain/profile/siteImage';
import { useAppDispatch } from '@/store/hooks';
import { tAuth } from '@/translations';
import { FormField } from '@/view/screen/Form';
import { useAsk } from '@/view/screen/useAsk';
import { useForm } from '@/view/screen/useForm';

import { Address } from './Address';
import { addressChecks, toRequired } from './checks';
import { toSaveFailure } from './dialogs';
import { navigateInitialSetting } from './navigateInitialSetting';
import { Nickname } from './profileFields';
import { ProfileFrame } from './ProfileFrame';
import { SiteImageSelector } from './SiteImageSelector';

interface ShortProfile {
  nickname: string;
  siteImage: FormImage;
  address: SiteAddress | null;
}

const toUserData = (state: AppState): ShortProfile => {
  const { name = '', attribute } = core.selectors.site.getSelectedSite(state);
  return {
    nickname: name,
    siteImage: core.selectors.site.getSelectedSiteImage(state),
    address: attribute?.address ?? null,
  };
};

const checks = [toRequired('nickname', 'Nickname'), ...addressChecks];

/** The short form, for homes whose hub brings its own connection. */
export const ProfileSetting_orvel3 = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const { tell } = useAsk();
  const form = useForm({
    start: () => toUserData(getState()),
    checks,
    send: ({ address, ...profile }) =>
      dispatch(
        domain.actions.profile.saveShortProfile.request({ ...profile, attribute: { address } }),
      ),
    done: () => navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState())),
    failed: () => tell(toSaveFailure()),
    overlay: 'none',
  });
  const { nickname, siteImage, address } = form.values;

  return (
    <ProfileFrame form={form} confirmLabel={tAuth('Start')}>
      <SiteImageSelector
        siteImage={siteImage}
        onChangeSiteImage={(image) => form.change({ siteImage: image })}
      />
      <FormField form={form} name="nickname">
        <Nickname value={nickname} onChangeText={(text) => form.change({ nickname: text })} />
      </FormField>
      {selectedSite.sharedSiteType === 'resident' && existsAddress(address) ? null : (
        <FormField form={form} name="address">
          <Address address={address} onChangeAddress={(next) => form.change({ address: next })} />
        </FormField>
      )}
    </ProfileFrame>
  );
};
