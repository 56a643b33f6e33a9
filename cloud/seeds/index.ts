import type { Clock } from '../clock';
import type { CloudStore, StoredObject } from '../store';
import { createAccounts } from './accounts';
import { createDevices } from './devices';
import { createHome, createRuleTemplates } from './home';
import { createAddresses, createSites } from './sites';
import { terms } from './terms';
import { createUtility } from './utility';

const ALL_MODELS = ['orvel', 'orvelm', 'orvel3', 'gasalarm', 'touch', 'co2', 'ratoc'];
const ALL_SERVICES = ['enertalk', 'noritz_2020', 'purpose_2020', 'sony_mfl', 'tamsen_energy'];

const toObject = (body: string, contentType: string, modifiedAt: number): StoredObject => ({
  body: Buffer.from(body),
  contentType,
  modifiedAt,
});

const toHousePicture = (
  wall: string,
) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 192">
<rect width="256" height="192" fill="#CBE9F7"/><rect y="140" width="256" height="52" fill="#9BCB8F"/>
<path d="M60 92 L128 44 L196 92 Z" fill="#0B769C"/><rect x="74" y="92" width="108" height="62" fill="${wall}"/>
<rect x="116" y="114" width="24" height="40" fill="#66737A"/></svg>`;

/** The households that the cloud starts with, all relative to its time. */
export const createStore = (clock: Clock): CloudStore => {
  const groupTerms = 'images/public/terms/corvane_lumadex/corvane_lumadex.txt';
  return {
    accounts: createAccounts(),
    sites: createSites(clock),
    devices: createDevices(clock),
    installable: {
      default: {
        models: ALL_MODELS,
        initialModels: [],
        externalServices: ALL_SERVICES,
        displayOption: { hiddenModels: [], hiddenExternalServices: [] },
      },
    },
    links: {
      linkenertalkb: {
        id: 'linkenertalkb',
        siteId: 'homeb',
        serviceId: 'enertalk',
        authKey: 'keyenertalkb',
        option: { goalSetting: {} },
      },
    },
    objects: {
      [groupTerms]: toObject(terms, 'text/plain; charset=utf-8', clock.now() - 864e5),
      'images/public/site/homea/welcome': toObject(
        toHousePicture('#FFFFFF'),
        'image/svg+xml',
        clock.now() - 864e5,
      ),
      'images/public/site/homeb/welcome': toObject(
        toHousePicture('#F6E7C8'),
        'image/svg+xml',
        clock.now() - 864e5,
      ),
    },
    addresses: createAddresses(),
    home: createHome(clock),
    ruleTemplates: createRuleTemplates(),
    ruleSettings: {},
    members: {},
    push: {},
    points: { homea: { point: 1250, totalPoint: 3400 } },
    ...createUtility(clock),
    coupons: [],
    giftHistory: {},
    timelines: [],
    weather: { temp: 8.4, humidity: 52, pm25: 11 },
    revokedTokens: new Set(),
  };
};
