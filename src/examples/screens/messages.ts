import type { TimelineMessage, TimelineSurvey } from '@/api/timeline';

import { GROUP, toExampleUrl, toSeconds, USER_ID } from '../invented';
import { paypayGiftList } from './points';

const IMAGE = '00000000-0000-4000-8000-000000000e03-sample01';

const ask = (
  question: string,
  type: TimelineSurvey['answer']['type'],
  required: boolean,
  choices: string[] = [],
  images?: string[],
): TimelineSurvey => ({
  question,
  required,
  images,
  answer: { type, items: choices.map((label) => ({ label })), value: '' },
});

const survey = {
  id: 'n364oo5z',
  userId: USER_ID,
  messageId: 'x639jz6m',
  type: 'survey',
  title: 'TITLE',
};
const words = {
  links: [{ url: toExampleUrl('energy'), label: '見本エナジー' }],
  message: 'CONTENT',
};

export const mockTimelineMessages: TimelineMessage[] = [
  {
    id: '11',
    displayedAt: toSeconds('2019-08-23T14:00+09:00'),
    type: 'point',
    groupId: GROUP,
    groupName: '節電アドバイザー',
    title: 'PayPayギフトカード獲得！',
    content: { exchange: JSON.stringify({ paypayGift: paypayGiftList[0] }) },
  },
  {
    ...survey,
    displayedAt: toSeconds('2019-08-23T14:00+09:00'),
    point: 100,
    expiredAt: 1669707358,
    content: {
      ...words,
      surveys: [
        ask('Q1', 'radio', true, ['A1', 'A2'], [IMAGE]),
        ask('Q2', 'text', true),
        ask('Q3', 'text', false),
        ask('Q4', 'text', true),
        ask('Q5', 'checkbox', true, ['A1', 'A2']),
        ask('Q6', 'text', false),
        ask('Q7', 'text', true),
      ],
      topImages: [],
      bottomImages: [],
    },
  },
  {
    ...survey,
    displayedAt: toSeconds('2019-08-24T14:00+09:00'),
    point: 200,
    expiredAt: 1558685671,
    content: {
      ...words,
      surveys: [ask('Q2', 'radio', false, ['c1', 'd2'], [IMAGE])],
      topImages: [IMAGE],
      bottomImages: [IMAGE],
    },
  },
];

const half = 1800;
const start = toSeconds('2026-07-15T19:30+09:00');

const toDrMessage = (
  id: string,
  title: string,
  message: string,
  demand: { status: number; point?: number; posiNega?: 1; usage?: number },
): TimelineMessage & Record<string, unknown> => {
  const { usage, point, ...more } = demand;
  const result = usage !== undefined && {
    usage: {
      summary: { baseline: 1.2, usage },
      items: [start, start + half].map((ts) => ({ ts, baseline: 0.6, usage: usage / 2 })),
    },
    point,
  };
  return {
    id,
    userId: USER_ID,
    messageId: id,
    type: 'dr',
    title,
    code: `dr_${demand.posiNega ? 'posi_' : ''}status_${demand.status}_timeline`,
    displayedAt: start + 2 * half,
    senderName: '節電アドバイザー',
    senderIcon: toExampleUrl('adviser.png'),
    content: {
      message,
      demand: JSON.stringify({
        drDemandId: 'D0000001',
        drPlanId: 'D0000001',
        start,
        end: start + 2 * half,
        acceptDeadline: start,
        savingRate: 90,
        pointType: 'f',
        pointPerUnit: 10,
        pointMax: point ?? 10,
        displayMode: 1,
        accepted: 0,
        ...more,
        ...(result || { localNotiTs: start - 2 * half, localNotiTitle: null, localNotiBody: null }),
      }),
    } as TimelineMessage['content'],
  };
};

const WON = '30円相当のポイントを獲得しました。\nおめでとうございます。';
const LOST = 'ポイントを獲得できませんでした。';

/** Messages about challenges. The app has no special card for them yet. */
export const mockDrTimelineMessages = [
  toDrMessage('dr000001', 'シフトチャレンジに成功！', WON, {
    status: 1,
    point: 30,
    posiNega: 1,
    usage: 1.8,
  }),
  toDrMessage('dr000002', 'シフトチャレンジに失敗！', LOST, { status: 2, posiNega: 1, usage: 1 }),
  toDrMessage('dr000003', '節電チャレンジに成功！', WON, { status: 1, point: 30, usage: 0.8 }),
  toDrMessage('dr000004', '節電チャレンジに失敗！', LOST, { status: 2, usage: 1.4 }),
  toDrMessage(
    'dr000005',
    '参加募集！ 最大10円の節電チャレンジ！',
    '7月15日の19:30-20:00の期間に参加すると最大10円のチャンス',
    { status: 0 },
  ),
];
