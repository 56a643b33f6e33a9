import type { SiteAddress, SiteAttribute, SiteRecord } from '@/api/site';
import { APP_CONSTANT } from '@/config/constants';
import { settings } from '@/config/settings';

/** The first answer to the question for the water heater; only it keeps a boil-up answer. */
const ELECTRIC = 'electric';

const isSet = (value: unknown) => value !== null && value !== undefined;

/** The stored answers with the changed ones. What wasn't answered clears nothing. */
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

/** Whether the questions about the home still miss an answer that is needed. */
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

/** Residents of some buildings live where the building stands. */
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
