import { settings } from '@/config/settings';
import { APP_CONSTANT } from '@/config/constants';
import type { SiteAddress, SiteAttribute, SiteRecord } from '@/api/site';
import { device } from '@/platform/device';
import { system } from '@/platform/system';
import { dateTime } from '@/translations/dateTime';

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

/** A text from its UTF-8 bytes. Whole characters survive a damaged end. */
export const Utf8ArrayToStr = (bytes: ArrayLike<number>): string => {
  let text = '';
  for (let index = 0; index < bytes.length;) {
    const lead = bytes[index++]!;
    const next = () => (bytes[index++] ?? 0) & 0x3f;
    if (lead < 0x80) text += String.fromCharCode(lead);
    else if (lead >= 0xf8) continue;
    else if (lead >= 0xf0) {
      text += String.fromCodePoint(
        Math.min(((lead & 0x07) << 18) | (next() << 12) | (next() << 6) | next(), 0x10ffff),
      );
    } else if (lead >= 0xe0)
      text += String.fromCharCode(((lead & 0x0f) << 12) | (next() << 6) | next());
    else if (lead >= 0xc0) text += String.fromCharCode(((lead & 0x1f) << 6) | next());
  }
  return text;
};

interface Displayed {
  display?: boolean;
}

/** The server shows an item only by saying exactly so. */
export const visibleItem = (item?: Displayed | null) => item?.display === true;

export const visibleItems = <Item extends object>(
  list: readonly Item[] | null | undefined,
  key?: keyof Item,
) => (list ?? []).some((item) => visibleItem((key ? item[key] : item) as Displayed));

export const msecToSec = (milliseconds: number) => milliseconds / 1000;

export const isNumber = (value: unknown) => /^[+-]?(\d+|\d*\.\d+)$/.test(String(value));

export const getDeviceModel = () => [system.os, device.brand, device.model].join('_');

export const existsAddress = (address?: SiteAddress | null) =>
  address?.zipcode?.length === 7 && !!address.city;

const { SETTING } = APP_CONSTANT.DEVICE;

/** How much a hub can carry. */
export const getSettingConstant = (model?: string) =>
  SETTING[model as keyof typeof SETTING] ?? SETTING.orvel;

type Moment = Parameters<typeof dateTime>[0];

interface Range {
  start: Moment;
  end: Moment;
  interval?: number;
  period?: 'hour' | 'day' | 'week' | 'month' | 'year';
  /** In whole seconds, not in milliseconds. */
  unix?: boolean;
}

/** When each hour, day or month of a range begins. The first one is always there. */
export const rangeTimestamps = ({
  start,
  end,
  interval = 1,
  period = 'day',
  unix = true,
}: Range): number[] => {
  const first = dateTime(start).startOf(period);
  const last = dateTime(end).startOf(period);
  const slots = [first];
  for (let next = first.add(interval, period); next.isBefore(last);) {
    slots.push(next);
    next = first.add(slots.length * interval, period);
  }
  return slots.map((slot) => (unix ? slot.unix() : slot.valueOf()));
};

export const isNotReqiredProfileSiteType = (siteType?: string) =>
  APP_CONSTANT.NOT_REQUIRED_SITE_TYPES.PROFILE_SETTING.some((type) => type === siteType);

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

interface Numbering {
  deviceModelOptionByModel?: Record<string, { sequenceNumber?: number | null }>;
  model: string;
  deviceList?: readonly { name?: string }[];
  deviceNamePrefix: string;
}

/** The highest number in use for the names of new devices. */
export const getCurrentDeviceSequenceNumber = ({
  deviceModelOptionByModel = {},
  model,
  deviceList = [],
  deviceNamePrefix,
}: Numbering): number => {
  const stored = deviceModelOptionByModel[model]?.sequenceNumber;
  if (isSet(stored)) return stored!;
  const numbers = deviceList
    .filter(({ name = '' }) => name.startsWith(deviceNamePrefix))
    .map(({ name = '' }) => name.slice(deviceNamePrefix.length))
    .filter((rest) => /^\d+$/.test(rest))
    .map(Number);
  return Math.max(0, ...numbers);
};

export const sleep = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
