import { useState } from 'react';
import { useStore } from 'react-redux';

import type { SiteAddress, SiteRecord } from '@/api/site';
import { core } from '@/store/core';
import { existsAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { tAuth } from '@/translations';
import type { ModalOptions } from '@/view/components/Dialog';

import { Address } from './Address';
import { findProblem } from './checks';
import { toProfileSettingHelpModal, toSaveFailureModal } from './dialogs';
import { navigateInitialSetting } from './navigateInitialSetting';
import { Nickname } from './profileFields';
import { ProfileFrame } from './ProfileFrame';
import { saveShortProfile } from './saveProfile';
import type { FormImage } from './siteImage';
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

/** The short form, for homes whose hub brings its own connection. */
export const ProfileSetting_orvel3 = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const [data, setData] = useState(() => toUserData(getState()));
  const [dialog, setDialog] = useState<ModalOptions>({});
  const { siteImage, address } = data;

  const close = () => setDialog({ visible: false });
  const change = (changes: Partial<ShortProfile>) => setData((last) => ({ ...last, ...changes }));

  const onSavePress = async () => {
    const nickname = data.nickname.trim();
    const problem = findProblem({ Nickname: nickname }, address, close);
    if (problem) return setDialog(problem);
    try {
      await saveShortProfile({ nickname, siteImage, attribute: { address } }, dispatch, getState);
      navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState()));
    } catch {
      setDialog(toSaveFailureModal(close));
    }
  };

  const isFixed = selectedSite.sharedSiteType === 'resident' && existsAddress(address);
  return (
    <ProfileFrame
      onHelpPress={() => setDialog(toProfileSettingHelpModal(close))}
      buttonLabel={tAuth('Start')}
      onButtonPress={() => void onSavePress()}
      dialog={dialog}
    >
      <SiteImageSelector
        siteImage={siteImage}
        onChangeSiteImage={(image) => change({ siteImage: image })}
      />
      <Nickname value={data.nickname} onChangeText={(nickname) => change({ nickname })} />
      {isFixed ? null : (
        <Address address={address} onChangeAddress={(next) => change({ address: next })} />
      )}
    </ProfileFrame>
  );
};
