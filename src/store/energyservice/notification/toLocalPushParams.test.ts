import type { DrDemand } from '@/api/energyservice/dr';

import { toLocalPushParams } from './toLocalPushParams';

const start = new Date(2026, 11, 22, 14).getTime() / 1000;
const demand: DrDemand = {
  drDemandId: 'a',
  drType: '2',
  start,
  end: start + 3600,
  accepted: 0,
  status: 0,
};
const at = (...time: [number, number?]) => new Date(2026, 11, 22, ...time);

test('reminds the member an hour before a challenge, with the text for its type', () => {
  const shift = toLocalPushParams({ ...demand, localNotiTs: 0, localNotiTitle: '' });
  expect(shift).toMatchObject({
    title: expect.stringMatching(/オルヴィストラ\u200bチャレンジ.*（14:00）$/),
    message: expect.stringMatching(/^本日14:00から.*オルヴィストラチャレンジ/),
    date: at(13),
    userInfo: {
      actionDisplayId: 'DR',
      popupId: 'dr',
      popupData: `{"drDemandId":"a","start":${start}}`,
    },
  });
  const saving = toLocalPushParams({ ...demand, drType: undefined });
  expect(saving.title).toMatch(/節電.*（14:00）$/);
  expect(saving.message).toMatch(/^本日14:00から.*節電/);
});

test('uses the reminder that the demand contains', () => {
  const own = {
    localNotiTitle: '題',
    localNotiBody: '文',
    localNotiTs: at(9, 30).getTime() / 1000,
    localNotiPayload: { actionDisplayId: 'Message' },
  };
  expect(toLocalPushParams({ ...demand, ...own })).toEqual({
    title: '題',
    message: '文',
    date: at(9, 30),
    userInfo: own.localNotiPayload,
  });
  const noPayload = { ...own, localNotiPayload: 'text' as unknown as object };
  expect(toLocalPushParams({ ...demand, ...noPayload }).userInfo).toHaveProperty('popupId', 'dr');
});
