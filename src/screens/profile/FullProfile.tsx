import { useDeferredValue, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SiteAddress } from '@/api/site';
import { core } from '@/store/core';
import { isFixedAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { tAuth } from '@/translations';
import type { OptionValue } from '@/view/components/form/options';
import { H5 } from '@/view/components/uiComponents';
import { FormField } from '@/view/screen/Form';
import { toChoiceRequired } from '@/view/screen/toInputRequired';
import { hd, height, margin, wd } from '@/view/sizes';

import { Address } from './Address';
import { addressChecks, toRequired } from './checks';
import type { Facilities } from './facilities';
import {
  BirthMonth,
  BirthYear,
  Gender,
  HouseholdType,
  HousingForm,
  Occupation,
} from './profileFields';
import {
  HomeFields,
  toShortProfile,
  type ProfileFieldsProps,
  type ShortProfile,
} from './ShortProfile';

export interface ProfileData extends ShortProfile {
  birthYear: string | null;
  birthMonth: string | null;
  gender: string | null;
  occupation: string | null;
  housingForm: string | null;
  householdType: string | null;
}

/** The values of the first step, and the choices from an earlier visit to the second step. */
export interface SecondStepParams extends ProfileData {
  chosen?: Partial<Facilities>;
  keepChoice?: (choice: Partial<Facilities>) => void;
}

/** `choices` keeps what the member chooses in the second step for a return to it. */
export const toSecondStep = (
  profile: ProfileData,
  choices: RefObject<Partial<Facilities> | undefined>,
): SecondStepParams => {
  choices.current ??= {};
  return {
    ...profile,
    chosen: choices.current,
    keepChoice: (choice) => {
      choices.current = { ...choices.current, ...choice };
    },
  };
};

/** The stored profile of the selected home. */
export const toFullProfile = (state: AppState): ProfileData => {
  const { attribute } = core.selectors.site.getSelectedSite(state);
  return {
    ...toShortProfile(state),
    birthYear: attribute?.birthYear ?? null,
    birthMonth: attribute?.birthMonth ?? null,
    gender: attribute?.gender ?? null,
    occupation: attribute?.occupation ?? null,
    housingForm: attribute?.housingForm ?? null,
    householdType: attribute?.householdType ?? null,
  };
};

export const fullProfileChecks = [
  toRequired('nickname', 'Nickname'),
  toRequired('birthYear', 'birthYear', toChoiceRequired),
  toRequired('birthMonth', 'birthMonth', toChoiceRequired),
  toRequired('gender', 'gender', toChoiceRequired),
  ...addressChecks,
];

/** The fields of the first step. */
export const FullProfileFields = ({
  form,
  selectedSite,
  disabled,
}: ProfileFieldsProps<ProfileData>) => {
  const { values, change } = form;
  // The last fields are off-screen, and can be rendered later.
  const isWhole = useDeferredValue(true, false);
  const field = {
    disabled,
    onChangeValue: (category: keyof ProfileData, value: OptionValue) =>
      change({ [category]: value }),
  };
  return (
    <>
      <HomeFields form={form} disabled={disabled} />
      <View style={styles.row}>
        <FormField form={form} name="birthYear" style={styles.year}>
          <BirthYear {...field} value={values.birthYear} />
        </FormField>
        <H5 style={styles.unit}>{tAuth('year')}</H5>
        <FormField form={form} name="birthMonth" style={styles.month}>
          <BirthMonth {...field} value={values.birthMonth} />
        </FormField>
        <H5 style={styles.unit}>{tAuth('month')}</H5>
      </View>
      <FormField form={form} name="gender">
        <Gender {...field} value={values.gender} />
      </FormField>
      <Occupation {...field} value={values.occupation} />
      {isFixedAddress({ site: selectedSite, address: values.address }) ? null : (
        <FormField form={form} name="address">
          <Address
            disabled={disabled}
            address={values.address}
            onChangeAddress={(address: SiteAddress) => change({ address })}
          />
        </FormField>
      )}
      {isWhole ? (
        <>
          <HousingForm {...field} value={values.housingForm} />
          <HouseholdType {...field} value={values.householdType} />
        </>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: wd(8) },
  year: { flex: 3 },
  month: { flex: 2 },
  unit: { marginBottom: margin.vertical.lg + (height.input - hd(24)) / 2 },
});
