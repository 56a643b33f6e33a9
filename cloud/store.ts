import type {
  BillAnswer,
  ContractInfo,
  Coupon,
  Mimamori,
  PointBalanceAnswer,
} from '../src/api/appService';
import type { DeviceRecord } from '../src/api/device';
import type { ExternalServiceRecord } from '../src/api/external';
import type { PaypayGift, PointBalance } from '../src/api/point';
import type { RemoteRecord } from '../src/api/remocon';
import type { RuleSetting, RuleStatus } from '../src/api/rule';
import type { ShareMember } from '../src/api/sharedSite';
import type { SiteAddress, SiteRecord } from '../src/api/site';
import type { UserRecord } from '../src/api/user';

type Fields = Record<string, unknown>;
type BySite<Value> = Record<string, Value>;
type ByMember<Value> = Record<string, Value>;

/** Somebody who can sign in. */
export interface Account {
  sub: string;
  /** What the member types on the utility's page. */
  login: string;
  password: string;
  webViewId: string;
  /** Opens the identity service. Nobody has one before the first sign-up exchange. */
  identityPassword?: string;
  user: UserRecord;
}

/** An account at the maker of the infrared controllers, whose attributes list them. */
export interface MakerAccount {
  sub: string;
  username: string;
  password: string;
  attributes: Record<string, string>;
}

type Flags = Pick<SiteRecord, 'subscribeAppPush' | 'subscribeMail' | 'subscribeMessage'>;

export interface StoredSite extends Omit<SiteRecord, 'sharedSiteType'> {
  /** Whose home it is, and with whom it is shared. */
  access: Record<string, SiteRecord['sharedSiteType']>;
  flags: Record<string, Flags>;
}

/** A link between a home and another service. */
export interface StoredLink extends ExternalServiceRecord {
  authKey: string;
  /** The home's name at the other service. */
  externalSiteId?: string;
}

export interface StoredObject {
  body: Buffer;
  contentType: string;
  modifiedAt: number;
}

/** What the home tab gets of one home. Points and the count of messages are kept elsewhere. */
export interface HomeCards {
  ruleStatus: RuleStatus[];
  device: Fields[];
  advertisement: Fields[];
  externalService: Record<string, Fields[]>;
  appService: Record<string, Fields[]>;
}

/** A message, as the platform's documents have it. Times are Unix seconds. */
export interface StoredMessage {
  id: string;
  type: string;
  title: string;
  displayedAt: number;
  expiredAt?: number;
  point?: number;
  rating?: number;
  linkClicked?: number;
  content: Fields & { siteId?: string; surveys?: (Fields & { answer: SurveyAnswer })[] };
  [field: string]: unknown;
}

export interface SurveyAnswer {
  type: string;
  value?: string;
  items?: { label?: string; checked?: boolean }[];
}

/** A home as the energy meter knows it. */
export interface MeteredHome {
  /** Milliseconds. */
  createdAt: number;
  zipcode: string;
  province: string;
  categories: { purpose?: string; adultsNumber: number; kidsNumber: number; area: number };
  /** What an ordinary day uses, in milliwatt-hours. */
  usagePerDay: number;
  /** The part that one circuit has in it. */
  tags: Record<string, { name: string; share: number }>;
}

/** A request to use less, or more, electricity for an hour. */
export interface Demand {
  drDemandId: string;
  drType: '1' | '2';
  start: number;
  end: number;
  accepted: 0 | 1 | 2;
  status: 0 | 1 | 2 | 3;
  [field: string]: unknown;
}

export interface CloudStore {
  accounts: ByMember<Account>;
  sites: BySite<StoredSite>;
  devices: Record<string, DeviceRecord>;
  /** By home; "default" for all others. */
  installable: BySite<Fields>;
  links: Record<string, StoredLink>;
  /** By bucket and key. */
  objects: Record<string, StoredObject>;
  addresses: (SiteAddress & { zipcode: string })[];
  home: BySite<HomeCards>;
  ruleTemplates: Fields[];
  ruleSettings: BySite<RuleSetting[]>;
  members: BySite<ShareMember[]>;
  /** Accounts at the maker of the infrared controllers. */
  makerAccounts: MakerAccount[];
  /** By the phone's id. */
  push: Record<string, Fields>;
  contacts: Fields[];
  points: BySite<PointBalance & Fields>;
  gifts: BySite<PaypayGift[]>;
  /** Newest first. */
  messages: ByMember<StoredMessage[]>;
  remotes: BySite<RemoteRecord[]>;
  remoteHistory: Fields[];
  customs: BySite<Mimamori[]>;
  contracts: BySite<ContractInfo[]>;
  /** By the contract's serial number. */
  bills: Record<string, BillAnswer>;
  balances: BySite<PointBalanceAnswer>;
  coupons: Coupon[];
  /** The shops that take coupons, by the code on their counter. */
  shops: Record<string, { id: string; name: string }>;
  giftHistory: BySite<Fields[]>;
  energyUsers: ByMember<Fields>;
  electricityContracts: ByMember<Fields[]>;
  appState: Fields & { campaignHistory: Fields[] };
  /** Details by campaign. */
  campaigns: Record<string, Fields>;
  demands: ByMember<Demand[]>;
  /** By the meter's own name of the home. */
  metered: Record<string, MeteredHome>;
  weather: { temp: number; humidity: number; pm25: number };
  revokedTokens: Set<string>;
}

export const toId = (prefix: string) =>
  `${prefix}${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`;

export const toEmptyHome = (): HomeCards => ({
  ruleStatus: [],
  device: [],
  advertisement: [],
  externalService: {},
  appService: {},
});

/** A home as one member sees it. */
export const toSiteOf = (site: StoredSite, sub: string): SiteRecord => {
  const { access, flags, ...record } = site;
  return { ...record, sharedSiteType: access[sub]!, ...flags[sub] };
};
