import type { RuleStatus } from '../../../src/api/rule';
import type { Clock } from '../../clock';
import type { Fields } from '../../context';
import { toCardDateTime } from '../../time';
import { createMetered } from '../energy/meter';
import { createLinks } from '../externals';
import { createLights } from '../lights';
import { toPictureUrl } from '../storage/pictures';
import { createScreenLinkCards } from './screenLinkCards';
import { toServiceCards } from './serviceCards';

/** The platform's colours for statuses. */
const COLOUR = { good: '#1E7F56', look: '#7F6A00', warn: '#B05600', alarm: '#B0103A' };

type Colour = keyof typeof COLOUR;

/** The home tab's data for one home, without its points and the number of new messages. */
export interface HomeCards {
  ruleStatus: RuleStatus[];
  device: Fields[];
  advertisement: Fields[];
  externalService: Record<string, Fields[]>;
  appService: Record<string, Fields[]>;
}

export const toEmptyHome = (): HomeCards => ({
  ruleStatus: [],
  device: [],
  advertisement: [],
  externalService: {},
  appService: {},
});

/** The home tab's data, by home. */
export const seeds = (clock: Clock): { home: Record<string, HomeCards> } => {
  const now = clock.seconds();
  const links = createLinks();
  const machines = { metered: createMetered(clock), lights: createLights() };
  const toTimes = (minutes: number) => {
    const executedAt = now - minutes * 60;
    return { executedAt, statusDate: toCardDateTime(executedAt) };
  };

  const toRule = (
    ruleId: string,
    templateId: string,
    name: string,
    message: RuleStatus['app']['message'],
    colour: Colour,
    minutes: number,
  ): RuleStatus => {
    const { executedAt, statusDate } = toTimes(minutes);
    const app = { templateId, name, message, color: COLOUR[colour], statusDate };
    return { ruleId, executedAt, app };
  };

  const toDeviceCard = (
    model: string,
    deviceId: string,
    colour: Colour,
    minutes: number,
    app: object,
  ) => {
    const { executedAt, statusDate } = toTimes(minutes);
    return {
      // Names a function of the device, so the cards of several devices have the same id.
      ruleId: '_status',
      executedAt,
      model,
      deviceId,
      app: { color: COLOUR[colour], statusDate, buttons: '[]', eventAt: executedAt, ...app },
    };
  };

  const toServices = (siteId: string, ...serviceIds: string[]) =>
    Object.fromEntries(
      serviceIds.map((serviceId) => {
        const link = links.find(
          (candidate) => candidate.siteId === siteId && candidate.serviceId === serviceId,
        );
        return [serviceId, toServiceCards(serviceId, link, machines)];
      }),
    );

  const homes: Record<string, Partial<HomeCards>> = {
    homef: { appService: toSamples() },
    homea: {
      ruleStatus: [
        toRule('10', 'kanni001', '玄関の防犯', '閉まっています', 'good', 2),
        toRule('9', 'kanki006', 'リビングの換気', [812, 'きれいな空気です'], 'good', 4),
        toRule('x1', 'mimamori001', '実家の見守り', '6時間動きなし', 'warn', 360),
      ],
      device: [
        toDeviceCard('gasalarm', 'gas1', 'good', 2, {
          title: 'gas',
          name: 'ガス警報器',
          message: ['異常ありません'],
          templateId: 'gasAlarm',
        }),
        toDeviceCard('orvel3', 'hub2', 'look', 5, {
          title: 'orvel3',
          name: '混雑状況',
          message: ['やや空いています'],
          templateId: 'device_orvel3',
          status: 2,
        }),
      ],
      advertisement: [toTip()],
      externalService: toServices('homea', 'enertalk', 'tamsen_energy', 'noritz_2020', 'sony_mfl'),
    },
    homeb: {
      advertisement: [toCurtainPage()],
      externalService: toServices('homeb', 'enertalk', 'noritz_2020'),
    },
    homec: { externalService: toServices('homec', 'noritz_2020') },
    homed: {
      ruleStatus: [toRule('21', 'kanni001', '勝手口の防犯', '開いています', 'alarm', 8)],
      // This alarm has sent nothing for two days.
      device: [
        toDeviceCard('gasalarm', 'gas2', 'good', 2 * 24 * 60, {
          title: 'gas',
          name: 'ガス警報器',
          message: ['異常ありません'],
          templateId: 'gasAlarm',
        }),
      ],
      externalService: toServices('homed', 'tamsen_energy', 'purpose_2020'),
    },
    homee: {
      ruleStatus: [
        toRule('31', 'seika004', '祖母の生活見守り', '動きがあります', 'good', 12),
        toRule('32', 'zaita003', '祖母のお出かけ', '在宅中', 'good', 95),
        toRule('33', 'nechu005', '居間の熱中症', '注意', 'look', 20),
      ],
    },
    // This home has a hub without sensors, and the card for a watch over its electricity usage.
    homeh: {
      appService: { energyRule: [{ id: 'watching1', kind: 'mimamoriSetting', title: 'mimamori' }] },
    },
  };
  const doors = createScreenLinkCards(clock);
  const toHome = (id: string): HomeCards => {
    const cards = { ...toEmptyHome(), ...homes[id] };
    return { ...cards, advertisement: [...cards.advertisement, ...(doors[id] ?? [])] };
  };
  const ids = new Set([...Object.keys(homes), ...Object.keys(doors)]);
  return { home: Object.fromEntries([...ids].map((id) => [id, toHome(id)])) };
};

const toTip = () => ({
  id: 'ad2',
  title: '冬の節電',
  description: '暮らしのヒントのページ',
  contents: {
    card: {
      title: '冬の節電のコツ',
      image: { uri: toPictureUrl('winter') },
      buttons: [{ label: '読む' }],
    },
    actionUrl: '$cloud/support/tips/winter',
  },
});

const toCurtainPage = () => ({
  id: 'ad1',
  title: 'あたたかい冬のヒント',
  description: '暖房を1度下げると、電気代が約1割下がります。',
  contents: {
    card: { title: 'あたたかい冬のヒント', image: { uri: toPictureUrl('winter') }, buttons: [] },
    actionPage: [
      {
        display: true,
        subject: '暖房の上手な使い方',
        body: '厚手のカーテンを床まで下ろすと、窓から逃げる熱が減ります。',
        files: [
          {
            name: '冬の節電ガイド',
            uri: '$cloud/support/tips/guide',
            thumbnail: toPictureUrl('winter'),
          },
        ],
        annotation: '効果は住まいによって違います。',
      },
      { display: false, subject: '夏の節電', body: '来年の夏にお知らせします。', files: [] },
    ],
  },
});

/** Two sample services that show partners how to add their own. */
const toSamples = () => ({
  sampleCoin: [
    { id: 'bitcoin', name: 'ビットコイン' },
    { id: 'ethereum', name: 'イーサリアム' },
  ],
  sampleWallet: [
    { id: 'wallet1', kind: 'wallet' },
    {
      id: 'wallet2',
      kind: 'ad',
      title: 'コインのはじめかた',
      contents: {
        card: { image: { uri: toPictureUrl('house') } },
        actionUrl: '$cloud/support/coins/',
      },
    },
  ],
});
