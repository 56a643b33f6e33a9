import type { SiteRecord } from '../../src/api/site';
import type { Clock } from '../clock';
import type { StoredSite } from '../store';
import { subOf } from './accounts';

const DAY = 86400;

const towns = {
  minato: { zipcode: '1050011', pref: 'みなと県', city: 'みなと市', street: 'さくら町' },
  kawabe: { zipcode: '1234567', pref: 'みなと県', city: 'かわべ市', street: 'もみじ台' },
};

const profile = {
  birthYear: 1978,
  birthMonth: 4,
  gender: 'female',
  occupation: 'employee',
  housingForm: 'ownedHouse',
  householdType: 'family',
  householdSize: 3,
  carType: 'electric',
  pvessType: 'none',
  waterheaterType: 'electric',
  boilupType: 'night',
};

export const createSites = (clock: Clock): Record<string, StoredSite> => {
  const now = clock.seconds();
  const toSite = (
    id: string,
    name: string,
    access: Record<string, SiteRecord['sharedSiteType']>,
    days: number,
    more: Partial<StoredSite> = {},
  ): StoredSite => ({
    id,
    name,
    access,
    flags: Object.fromEntries(
      Object.keys(access).map((sub) => [
        sub,
        { subscribeAppPush: 1, subscribeMail: 1, subscribeMessage: 1 },
      ]),
    ),
    createdAt: now - days * DAY,
    groupId: 'corvane_lumadex',
    customerId: `lx${id}`,
    customerIdInGroup: `web${id}`,
    latitude: 35.65,
    longitude: 139.74,
    attribute: { ...profile, address: towns.minato },
    option: { setUpProfile: now - days * DAY, installed: true },
    ...more,
  });

  const hanako = subOf('hanako');
  // The member's own home comes last, so that nobody takes the first for it.
  const sites = [
    toSite('homeb', '実家', { [hanako]: 'resident' }, 300, {
      attribute: { ...profile, address: towns.kawabe },
    }),
    toSite('homec', '弟の家', { [hanako]: 'member' }, 250),
    toSite('homed', '別荘', { [hanako]: 'resident' }, 200, {
      feature: { screen: { settingMenu: { hiddenMenu: ['PrivacyTerms', 'SwitchingContract'] } } },
    }),
    toSite('homee', '祖母の家', { [hanako]: 'member' }, 150),
    toSite('homef', '事務所', { [hanako]: 'member' }, 100),
    toSite('homea', 'はなこの家', { [hanako]: 'owner' }, 50),
    toSite('homeg', 'いちろうの家', { [subOf('ichiro')]: 'owner' }, 3, {
      attribute: {},
      option: {},
    }),
    toSite('homeh', 'はるこの家', { [subOf('haruko')]: 'owner' }, 90),
    toSite('homei', '新しい家', { [subOf('jiro')]: 'member' }, 5, { option: { installed: false } }),
    toSite('homej', 'えいこの家', { [subOf('eiko')]: 'owner' }, 4, {
      attribute: {},
      option: {},
      feature: { screen: { customScreen: { ProfileSetting: 'ProfileSetting_orvel3' } } },
    }),
  ];
  return Object.fromEntries(sites.map((site) => [site.id, site]));
};

/** Postal codes that stand for one, two and three places. Every other one stands for none. */
export const createAddresses = () => [
  { ...towns.minato },
  { ...towns.kawabe },
  { zipcode: '2200012', pref: 'みなと県', city: 'はま市', street: 'うみ町' },
  { zipcode: '2200012', pref: 'みなと県', city: 'はま市', street: 'やま町' },
  { zipcode: '3300845', pref: 'おか県', city: 'おか市', street: 'きた町' },
  { zipcode: '3300845', pref: 'おか県', city: 'おか市', street: 'なか町' },
  { zipcode: '3300845', pref: 'おか県', city: 'おか市', street: 'みなみ町' },
];
