import type { SiteAddress, SiteAttribute, SiteRecord } from '@/api/site';
import { APP_CONSTANT } from '@/config/constants';
import { settings } from '@/config/settings';

/** The answer for an electric water heater. Any other answer clears the boil-up answer. */
const ELECTRIC = 'electric';

const isSet = (value: unknown) => value !== null && value !== undefined;

/** Merges changed answers into the stored ones. Missing answers clear nothing. */
export const toChangedSiteAttribute = (
  current: SiteAttribute = {},
  changes: SiteAttribute = {},
): SiteAttribute => {
  const changed: Record<string, unknown> = { ...current };
  for (const [key, value] of Object.entries(changes)) {
    if (key === 'boilupType' && changes.waterheaterType !== ELECTRIC) changed[key] = null;
    else if (isSet(value)) changed[key] = value;
  }
  return changed;
};

const isMissing = (value: unknown) => !isSet(value) || value === '';

/** Whether a required answer about the home is missing. */
export const checkDisabledRegister = (
  carType: unknown,
  waterheaterType: unknown,
  boilupType: unknown,
  pvessType: unknown,
  isElectricWaterHeater: boolean,
) =>
  [carType, waterheaterType, pvessType, ...(isElectricWaterHeater ? [boilupType] : [])].some(
    isMissing,
  );

export const isNotReqiredProfileSiteType = (siteType?: string) =>
  APP_CONSTANT.NOT_REQUIRED_SITE_TYPES.PROFILE_SETTING.some((type) => type === siteType);

export const existsAddress = (address?: SiteAddress | null) =>
  address?.zipcode?.length === 7 && !!address.city;

export const isNotReqiredDisplayAddressGroup = (groupId?: string) =>
  groupId === settings.fixedAddressGroup;

/** Whether the address can't be changed, because it is that of a known building. */
export const isFixedAddress = ({
  site,
  address,
}: {
  site: Partial<SiteRecord>;
  address?: SiteAddress | null;
}) =>
  isNotReqiredDisplayAddressGroup(site.groupId) &&
  site.sharedSiteType === 'resident' &&
  existsAddress(address);
