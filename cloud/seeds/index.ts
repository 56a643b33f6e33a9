import type { Clock } from '../clock';
import { toGift } from '../resources/points';
import type { CloudStore, StoredLink } from '../store';
import { createAccounts, toAliasEmail, toEmail } from './accounts';
import { createDevices } from './devices';
import { createMetered } from './energy';
import { createHome } from './home';
import { createMessages } from './messages';
import { createPictures } from './pictures';
import { createAddresses } from './places';
import { createRuleSettings, createRuleTemplates } from './rules';
import { createSites } from './sites';
import { terms } from './terms';
import { createUtility } from './utility';

const DAY = 86400;

const ALL_MODELS = ['orvel', 'orvelm', 'orvel3', 'gasalarm', 'touch', 'co2', 'ratoc'];
const ALL_SERVICES = ['enertalk', 'noritz_2020', 'purpose_2020', 'sony_mfl', 'tamsen_energy'];

const toInstallable = (...initialModels: string[]) => ({
  models: ALL_MODELS,
  initialModels,
  externalServices: ALL_SERVICES,
  displayOption: { hiddenModels: [], hiddenExternalServices: [] },
});

const toLink = (siteId: string, serviceId: string, externalSiteId: string): StoredLink => ({
  id: `link${serviceId.split('_')[0]}${siteId}`,
  siteId,
  serviceId,
  externalSiteId,
  authKey: `key${serviceId.split('_')[0]}${siteId}`,
});

/** The households that the cloud starts with, all relative to its time. */
export const createStore = (clock: Clock): CloudStore => {
  const now = clock.seconds();
  const links = Object.fromEntries(
    [
      toLink('homea', 'enertalk', 'meterhanako'),
      toLink('homeb', 'enertalk', 'meterparents'),
      toLink('homed', 'tamsen_energy', 'metervilla'),
    ].map((link) => [link.id, link]),
  );
  const metered = createMetered(clock);
  return {
    accounts: createAccounts(),
    makerAccounts: [
      {
        sub: '00000000-0000-4000-8000-0000000000a1',
        username: toEmail('hanako'),
        password: 'hanako',
        attributes: {
          email: toEmail('hanako'),
          'custom:mac': '80f5ae000001,80f5ae000002',
          'custom:devicename': 'リビング,寝室',
        },
      },
    ],
    sites: createSites(clock),
    devices: createDevices(clock),
    installable: { default: toInstallable(), homeg: toInstallable('orvel') },
    links,
    objects: {
      ...createPictures(clock),
      'images/public/terms/corvane_lumadex/corvane_lumadex.txt': {
        body: Buffer.from(terms),
        contentType: 'text/plain; charset=utf-8',
        modifiedAt: clock.now() - 864e5,
      },
    },
    addresses: createAddresses(),
    home: createHome(clock, links, metered),
    ruleTemplates: createRuleTemplates(),
    ruleSettings: createRuleSettings(),
    members: {
      homeh: [
        {
          email: toEmail('taro'),
          nickname: 'たろう',
          picture: 'site/homeb/welcome',
          createdAt: now - 30 * DAY,
        },
        {
          email: toAliasEmail('+818011112222'),
          nickname: 'さくら',
          createdAt: now - 12 * DAY,
        },
      ],
    },
    push: {},
    contacts: [],
    points: {
      homea: {
        siteId: 'homea',
        point: 64,
        totalPoint: 364,
        name: 'PayPayポイント',
        type: 'paypay',
      },
    },
    gifts: {
      homea: [4, 33, 70].map((days, index) => toGift(`gift${3 - index}`, now - days * DAY)),
    },
    messages: createMessages(clock),
    remotes: {
      homea: [
        {
          id: 'remote1',
          controlDeviceId: '80f5ae000001',
          name: 'リビングのエアコン',
          category: 'aircon',
          maker: '1',
          model: '02100001',
        },
      ],
    },
    remoteHistory: [],
    customs: {},
    ...createUtility(clock),
    metered,
    weather: toWeather(clock),
    revokedTokens: new Set(),
  };
};

/** Mean temperatures of the months. */
const TEMPERATURES = [5.4, 6.1, 9.4, 14.3, 18.8, 21.9, 25.7, 26.9, 23.3, 18, 12.5, 8.4];

const toWeather = (clock: Clock) => {
  const temp = TEMPERATURES[new Date(clock.now()).getUTCMonth()]!;
  return { temp, humidity: temp > 20 ? 74 : 52, pm25: 11 };
};
