import type { Clock } from '../../clock';
import type { Fields } from '../../context';
import { toGift } from '../points';
import { demoMembers, subOf } from '../users/members';
import { toEcoTimerContent } from './ecoTimers';

const HOUR = 3600;
const DAY = 24 * HOUR;

/** A message of the platform. Times are Unix seconds. */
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

/** The messages that members have received in the last few days. */
export const seeds = (clock: Clock): { messages: Record<string, StoredMessage[]> } => {
  const now = clock.seconds();
  const sender = {
    groupId: 'corvane_lumadex',
    groupName: 'コルヴァン電力',
    senderName: 'コルヴァン電力',
  };
  const toMessage = (
    id: string,
    type: string,
    title: string,
    ago: number,
    content: StoredMessage['content'],
    more: Partial<StoredMessage> = {},
  ): StoredMessage => ({
    id,
    type,
    title,
    displayedAt: now - ago,
    messageId: `template-${type}`,
    ...sender,
    content: { siteId: 'homea', siteName: 'はなこの家', ...content },
    ...more,
  });

  const doorTimes = (ago: number) => {
    const from = now - ago - 6 * HOUR;
    return JSON.stringify({
      display: true,
      type: '1d_timestamp',
      data: {
        x: Array.from({ length: 7 }, (_, hour) => ({ ts: from + hour * HOUR })),
        point: [{ ts: from + 1.2 * HOUR }, { ts: from + 4.5 * HOUR }],
        bar: [{ start: { ts: from + 2 * HOUR }, end: { ts: from + 3 * HOUR } }],
        xUnit: '時',
      },
    });
  };

  const toWelcome = (login: string) =>
    toMessage(`welcome-${login}`, 'plain', 'ようこそ、ルマデックスへ', 3 * DAY, {
      siteId: undefined,
      siteName: undefined,
      message: 'お住まいの電気とセンサーのようすを、このアプリでまとめて確認できます。',
      links: [{ url: '$cloud/support/tips/start', label: '使い方を見る' }],
    });

  const hanako = [
    toMessage('m1', 'rule', '玄関の防犯 (はなこの家)', 2 * HOUR, {
      templateId: 'kanni001',
      color: '#B05600',
      message: '玄関のドアが開きました',
      messageSub: '見守りの時間中に2回開きました。',
      graph: doorTimes(2 * HOUR),
      table: JSON.stringify({
        display: true,
        type: 'basic',
        header: [
          { key: 'place', display: '場所' },
          { key: 'count', display: '回数' },
        ],
        body: [{ place: { value: '玄関' }, count: { value: '2回', color: '#B05600' } }],
      }),
      buttons: '[]',
    }),
    toMessage(
      'm2',
      'survey',
      '冬の暮らしのアンケート',
      9 * HOUR,
      {
        message: '3つの質問にお答えください。',
        surveys: [
          {
            question: '暖房には主に何を使っていますか？',
            required: true,
            images: [],
            answer: {
              type: 'radio',
              items: [{ label: 'エアコン' }, { label: '床暖房' }, { label: 'ガスや灯油' }],
            },
          },
          {
            question: '寒いと感じる場所を選んでください。',
            required: true,
            images: [],
            answer: {
              type: 'checkbox',
              items: [{ label: '脱衣所' }, { label: '玄関' }, { label: '寝室' }],
            },
          },
          {
            question: 'ご意見をお聞かせください。',
            required: false,
            images: [],
            answer: { type: 'text' },
          },
        ],
      },
      { point: 10, expiredAt: now + 10 * DAY },
    ),
    toMessage(
      'm3',
      'plain',
      '窓の断熱で、冬の電気代を抑える',
      DAY,
      {
        message: '熱の半分は窓から逃げます。カーテンを床まで下ろすだけでも違います。',
        topImages: ['winter'],
        bottomImages: [],
        links: [{ url: '$cloud/support/tips/winter', label: 'くわしく読む' }],
      },
      { point: 5, expiredAt: now + 20 * DAY },
    ),
    toMessage('m4', 'gasalarm', '警報器の点検', 2 * DAY, {
      templateId: 'gasAlarm',
      color: '#1E7F56',
      message: '台所の警報器は正常です',
      buttons: JSON.stringify([
        {
          label: '警報音を鳴らす',
          display: true,
          disabled: false,
          actionEventId: '4001',
          actionEventData: { siteId: 'homea', deviceId: 'gas1' },
        },
      ]),
    }),
    toMessage('m5', 'point', 'ポイントがたまりました', 4 * DAY, {
      message: '100ポイントたまったので、ギフトカードをお届けします。',
      exchange: JSON.stringify({ paypayGift: toGift('gift3', now - 4 * DAY) }),
    }),
    toMessage(
      'm6',
      'plain',
      '屋根の上の発電所',
      6 * DAY,
      { message: '冬の晴れた日は、太陽光発電の調子がよい日です。', topImages: ['panels'] },
      { rating: 4 },
    ),
    toMessage('m7', 'ecotimer', '床暖房のエコタイマー', 3 * HOUR, {
      ...toEcoTimerContent(
        { serviceId: 'noritz_2020', siteId: 'homea', authKey: 'keynoritzhomea' },
        { functionId: '011', functionName: 'リビング', delay: HOUR },
      ),
    }),
    toMessage(
      'm8',
      'survey',
      '今夜の湯温のアンケート',
      12 * HOUR,
      {
        message: '今夜のうちにお答えください。',
        surveys: [
          {
            question: 'お風呂の温度はいかがですか？',
            required: true,
            images: ['bath'],
            answer: {
              type: 'radio',
              items: [{ label: 'ちょうどよい' }, { label: '熱い' }, { label: 'ぬるい' }],
            },
          },
        ],
      },
      { expiredAt: now + HOUR / 2 },
    ),
    toMessage('m9', 'elecalarm', 'いつもより電気が使われていません', 5 * DAY, {
      templateId: 'mimamori01',
      color: '#B05600',
      message: '実家の電気の使い方が、いつもと違います',
      messageSub: '朝からほとんど使われていません。',
      graph: doorTimes(5 * DAY),
      buttons: '[]',
      links: [{ url: '$cloud/support/tips/start', label: 'こんなときは' }],
    }),
  ];
  hanako.find(({ id }) => id === 'm4')!.messageId = 'l4gn35zm';

  const messages = demoMembers.map(({ login }) => [
    subOf(login),
    login === 'hanako' ? [...hanako, toWelcome(login)] : [toWelcome(login)],
  ]);
  return { messages: Object.fromEntries(messages) };
};
