import type { DeviceRecord } from '../src/api/device';
import type { SiteAddress, SiteRecord } from '../src/api/site';
import type { UserRecord } from '../src/api/user';

/** Somebody who can sign in. */
export interface Account {
  sub: string;
  /** What the member types on the utility's page. */
  login: string;
  password: string;
  webViewId: string;
  user: UserRecord;
}

type Flags = Pick<SiteRecord, 'subscribeAppPush' | 'subscribeMail' | 'subscribeMessage'>;

export interface StoredSite extends Omit<SiteRecord, 'sharedSiteType'> {
  /** Whose home it is, and with whom it is shared. */
  access: Record<string, SiteRecord['sharedSiteType']>;
  flags: Record<string, Flags>;
}

/** A link between a home and another service. */
export interface StoredLink {
  id: string;
  siteId: string;
  serviceId: string;
  authKey: string;
  setting?: Record<string, unknown>;
  option?: Record<string, unknown>;
}

export interface StoredObject {
  body: Buffer;
  contentType: string;
  modifiedAt: number;
}

export interface CloudStore {
  accounts: Record<string, Account>;
  sites: Record<string, StoredSite>;
  devices: Record<string, DeviceRecord>;
  installable: Record<string, unknown>;
  links: Record<string, StoredLink>;
  /** By bucket and key. */
  objects: Record<string, StoredObject>;
  addresses: (SiteAddress & { zipcode: string })[];
  /** What the home tab gets, by home and part of the answer. */
  home: Record<string, Record<string, unknown>>;
  ruleTemplates: Record<string, unknown>[];
  ruleSettings: Record<string, Record<string, unknown>[]>;
  members: Record<
    string,
    { email: string; nickname: string; picture?: string; createdAt: number }[]
  >;
  push: Record<string, unknown>;
  points: Record<string, { point: number; totalPoint: number }>;
  /** Of the utility's own service, by home. */
  contracts: Record<string, Record<string, unknown>[]>;
  bills: Record<string, Record<string, unknown>>;
  balances: Record<string, Record<string, unknown>>;
  derms: Record<string, Record<string, unknown>>;
  appState: Record<string, unknown>;
  electricityContracts: Record<string, unknown>[];
  coupons: Record<string, unknown>[];
  giftHistory: Record<string, Record<string, unknown>[]>;
  timelines: Record<string, unknown>[];
  weather: { temp: number; humidity: number; pm25: number };
  revokedTokens: Set<string>;
}

export const toId = (prefix: string) =>
  `${prefix}${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`;

/** A home as one member sees it. */
export const toSiteOf = (site: StoredSite, sub: string): SiteRecord => {
  const { access, flags, ...record } = site;
  return { ...record, sharedSiteType: access[sub]!, ...flags[sub] };
};
