import type { SiteAddress, SiteRecord } from '@/api/site';
import { core } from '@/store/core';
import { existsAddress } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import type { FormerHome } from '@/store/domain/profile/module';
import type { FormImage } from '@/store/domain/profile/siteImage';
import { FormField } from '@/view/screen/Form';
import type { FormState } from '@/view/screen/useForm';

import { Address } from './Address';
import { addressChecks, toRequired } from './checks';
import { Nickname } from './profileFields';
import { SiteImageSelector } from './SiteImageSelector';

export interface ShortProfile {
  nickname: string;
  /** The home before the member's changes. */
  former: FormerHome;
  siteImage: FormImage;
  address: SiteAddress | null;
}

export interface ProfileFieldsProps<Values extends object> {
  form: FormState<Values>;
  selectedSite: Partial<SiteRecord>;
  /** For members who may only look at the home. */
  disabled?: boolean;
}

/** The stored short profile of the selected home. */
export const toShortProfile = (state: AppState): ShortProfile => {
  const { id, name = '', attribute } = core.selectors.site.getSelectedSite(state);
  return {
    nickname: name,
    former: { id, name, attribute },
    siteImage: core.selectors.site.getSelectedSiteImage(state),
    address: attribute?.address ?? null,
  };
};

export const shortProfileChecks = [toRequired('nickname', 'Nickname'), ...addressChecks];

/** The fields for the home's name and picture. */
export const HomeFields = <Values extends ShortProfile>({
  form,
  disabled,
}: Omit<ProfileFieldsProps<Values>, 'selectedSite'>) => {
  const change = (changes: Partial<ShortProfile>) => form.change(changes as Partial<Values>);
  return (
    <>
      <SiteImageSelector
        disabled={disabled}
        siteImage={form.values.siteImage}
        onChangeSiteImage={(siteImage) => change({ siteImage })}
      />
      <FormField form={form} name="nickname">
        <Nickname
          disabled={disabled}
          value={form.values.nickname}
          onChangeText={(nickname) => change({ nickname })}
        />
      </FormField>
    </>
  );
};

/** The short profile, which the server selects for some homes. */
export const ShortProfileFields = ({
  form,
  selectedSite,
  disabled,
}: ProfileFieldsProps<ShortProfile>) => {
  const { address } = form.values;
  return (
    <>
      <HomeFields form={form} disabled={disabled} />
      {selectedSite.sharedSiteType === 'resident' && existsAddress(address) ? null : (
        <FormField form={form} name="address">
          <Address
            disabled={disabled}
            address={address}
            onChangeAddress={(next) => form.change({ address: next })}
          />
        </FormField>
      )}
    </>
  );
};
