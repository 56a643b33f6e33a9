import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import type { SiteAddress, SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { isFixedAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { tAuth } from '@/translations';
import type { ModalOptions } from '@/view/components/Dialog';
import { convertData } from '@/view/components/form/formData';
import type { OptionValue } from '@/view/components/form/options';
import { H5 } from '@/view/components/typography';
import { hd, height, margin, wd } from '@/view/sizes';

import { Address } from './Address';
import { findProblem } from './checks';
import { toProfileSettingHelpModal } from './dialogs';
import {
  BirthMonth,
  BirthYear,
  Gender,
  HouseholdType,
  HousingForm,
  Nickname,
  Occupation,
} from './profileFields';
import { ProfileFrame } from './ProfileFrame';
import type { FormImage } from './siteImage';
import { SiteImageSelector } from './SiteImageSelector';

export interface ProfileData {
  nickname: string;
  siteImage: FormImage;
  address: SiteAddress | null;
  birthYear: string | null;
  birthMonth: string | null;
  gender: string | null;
  occupation: string | null;
  housingForm: string | null;
  householdType: string | null;
}

const toUserData = (state: AppState): ProfileData => {
  const { name = '', attribute } = core.selectors.site.getSelectedSite(state);
  return {
    nickname: name,
    siteImage: core.selectors.site.getSelectedSiteImage(state),
    address: attribute?.address ?? null,
    birthYear: attribute?.birthYear ?? null,
    birthMonth: attribute?.birthMonth ?? null,
    gender: attribute?.gender ?? null,
    occupation: attribute?.occupation ?? null,
    housingForm: attribute?.housingForm ?? null,
    householdType: attribute?.householdType ?? null,
  };
};

/** Who lives in the home. What it has is asked next. */
export const ProfileSetting = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const { getState } = useStore<AppState>();
  const [data, setData] = useState(() => toUserData(getState()));
  const [dialog, setDialog] = useState<ModalOptions>({});

  const close = () => setDialog({ visible: false });
  const change = (changes: Partial<ProfileData>) => setData((last) => ({ ...last, ...changes }));
  const changeField = (category: keyof ProfileData, value: OptionValue) =>
    change({ [category]: value });

  const onNextPress = () => {
    const trimmed = convertData({ ...data });
    const { siteImage, address } = data;
    const { nickname, birthYear, birthMonth, gender } = trimmed;
    const required = { Nickname: nickname, birthYear, birthMonth, gender };
    const problem = findProblem(required, address, close);
    if (problem) setDialog(problem);
    else NavigationService.navigate('ProfileSettingFacilities', { ...trimmed, siteImage, address });
  };

  return (
    <ProfileFrame
      onHelpPress={() => setDialog(toProfileSettingHelpModal(close))}
      buttonLabel={tAuth('Next')}
      onButtonPress={onNextPress}
      dialog={dialog}
    >
      <SiteImageSelector
        siteImage={data.siteImage}
        onChangeSiteImage={(siteImage) => change({ siteImage })}
      />
      <Nickname value={data.nickname} onChangeText={(nickname) => change({ nickname })} />
      <View style={styles.row}>
        <View style={styles.year}>
          <BirthYear value={data.birthYear} onChangeValue={changeField} />
        </View>
        <H5 style={styles.unit}>{tAuth('year')}</H5>
        <View style={styles.month}>
          <BirthMonth value={data.birthMonth} onChangeValue={changeField} />
        </View>
        <H5 style={styles.unit}>{tAuth('month')}</H5>
      </View>
      <Gender value={data.gender} onChangeValue={changeField} />
      <Occupation value={data.occupation} onChangeValue={changeField} />
      {isFixedAddress({ site: selectedSite, address: data.address }) ? null : (
        <Address address={data.address} onChangeAddress={(address) => change({ address })} />
      )}
      <HousingForm value={data.housingForm} onChangeValue={changeField} />
      <HouseholdType value={data.householdType} onChangeValue={changeField} />
    </ProfileFrame>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: wd(8) },
  year: { flex: 3 },
  month: { flex: 2 },
  unit: { marginBottom: margin.vertical.lg + (height.input - hd(24)) / 2 },
});
