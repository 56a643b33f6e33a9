import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import type { SiteAddress, SiteRecord } from '@/api/site';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { isFixedAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import type { FormImage } from '@/store/domain/profile/siteImage';
import { tAuth } from '@/translations';
import type { OptionValue } from '@/view/components/form/options';
import { H5 } from '@/view/components/typography';
import { FormField } from '@/view/screen/Form';
import { useForm } from '@/view/screen/useForm';
import { hd, height, margin, wd } from '@/view/sizes';

import { Address } from './Address';
import { addressChecks, toRequired } from './checks';
import { ProfileFrame } from './ProfileFrame';
import {
  BirthMonth,
  BirthYear,
  Gender,
  HouseholdType,
  HousingForm,
  Nickname,
  Occupation,
} from './profileFields';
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

const checks = [
  toRequired('nickname', 'Nickname'),
  toRequired('birthYear', 'birthYear'),
  toRequired('birthMonth', 'birthMonth'),
  toRequired('gender', 'gender'),
  ...addressChecks,
];

/** Who lives in the home. What it has is asked next. */
export const ProfileSetting = ({ selectedSite }: { selectedSite: Partial<SiteRecord> }) => {
  const { getState } = useStore<AppState>();
  const form = useForm<ProfileData, boolean>({
    start: () => toUserData(getState()),
    checks,
    send: (profile) => NavigationService.navigate('ProfileSettingFacilities', profile),
  });
  const { values, change } = form;
  const changeField = (category: keyof ProfileData, value: OptionValue) =>
    change({ [category]: value });

  return (
    <ProfileFrame form={form} confirmLabel={tAuth('Next')}>
      <SiteImageSelector
        siteImage={values.siteImage}
        onChangeSiteImage={(siteImage) => change({ siteImage })}
      />
      <FormField form={form} name="nickname">
        <Nickname value={values.nickname} onChangeText={(nickname) => change({ nickname })} />
      </FormField>
      <View style={styles.row}>
        <FormField form={form} name="birthYear" style={styles.year}>
          <BirthYear value={values.birthYear} onChangeValue={changeField} />
        </FormField>
        <H5 style={styles.unit}>{tAuth('year')}</H5>
        <FormField form={form} name="birthMonth" style={styles.month}>
          <BirthMonth value={values.birthMonth} onChangeValue={changeField} />
        </FormField>
        <H5 style={styles.unit}>{tAuth('month')}</H5>
      </View>
      <FormField form={form} name="gender">
        <Gender value={values.gender} onChangeValue={changeField} />
      </FormField>
      <Occupation value={values.occupation} onChangeValue={changeField} />
      {isFixedAddress({ site: selectedSite, address: values.address }) ? null : (
        <FormField form={form} name="address">
          <Address address={values.address} onChangeAddress={(address) => change({ address })} />
        </FormField>
      )}
      <HousingForm value={values.housingForm} onChangeValue={changeField} />
      <HouseholdType value={values.householdType} onChangeValue={changeField} />
    </ProfileFrame>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: wd(8) },
  year: { flex: 3 },
  month: { flex: 2 },
  unit: { marginBottom: margin.vertical.lg + (height.input - hd(24)) / 2 },
});
