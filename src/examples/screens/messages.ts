import type { TimelineMessage, TimelineSurvey } from '@/api/timeline';

import { GROUP, toAddress, toSeconds, USER_ID } from '../invented';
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
  links: [{ url: toAddress('energy'), label: '見本エナジー' }],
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
