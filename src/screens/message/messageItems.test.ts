import type { TimelineMessage } from '@/api/timeline';

import { toDialogContent, toTitleIcon } from './kinds';
import { toMessageItem } from './messageItems';
import { truncateMessage } from './parts/texts';

const mainSite = { groupId: 'main' };
const toItem = (message: Partial<TimelineMessage>) =>
  toMessageItem(
    { id: 'm', type: 'plain', displayedAt: 1566536400, content: {}, ...message },
    { homea: { uri: 'homea.jpeg' } },
    mainSite,
  );

test.each([
  ['玄関の防犯 (12)', '玄関の防犯'],
  ['玄関　(1) (2)', '玄関　(1)'],
  ['(12)', '(12)'],
  ['玄関 (12', '玄関 (12'],
  ['玄関 (12) ', '玄関 (12) '],
  ['玄関 （12）', '玄関 （12）'],
  ['玄\n関 (12)', '玄\n関 (12)'],
])('shows title "%s" as "%s"', (title, expected) => expect(toItem({ title }).title).toBe(expected));

test('parses the JSON fields, and returns empty values for invalid ones', () => {
  const content = { siteId: 'homea', buttons: '[{"label":"a"}]', graph: '{"display":true}' };
  expect(toItem({ content })).toMatchObject({
    displayedAtHuman: '2019年8月23日 金曜日 14:00',
    siteImage: { uri: 'homea.jpeg' },
    content: { buttons: [{ label: 'a' }], graph: { display: true }, table: {} },
  });
  expect(toItem({ content: { buttons: '[{', table: '[]' } }).content).toMatchObject({
    buttons: [],
    table: {},
  });
  const exchange = '{"paypayGift":{"id":"g","amount":100}}';
  expect(toItem({ type: 'point', content: { exchange } }).content?.pointItem).toEqual({
    type: 'paypay',
    id: 'g',
    amount: 100,
  });
  expect(toItem({ type: 'point', content: { exchange: '?' } }).content?.pointItem).toEqual({
    type: 'paypay',
  });
  expect(toMessageItem({ id: 'm', type: 'rule', displayedAt: 1 }, {}, {})).toEqual({
    type: 'rule',
  });
});

test.each([
  [{ senderName: 'a', groupName: 'b', groupId: 'c', senderIcon: 'i' }, 'a', 'i'],
  [{ groupName: 'b', groupId: 'c', senderImage: 's', senderIcon: 'i' }, 'b', 's'],
  [{ groupId: 'c' }, 'c', expect.stringMatching(/group\/c\.jpeg$/)],
  [{}, 'main', expect.stringMatching(/group\/main\.jpeg$/)],
])("finds the sender's name and picture of the message %j", (message, senderName, uri) => {
  expect(toItem(message)).toMatchObject({ senderName, senderImage: { uri } });
});

test('leaves the sender empty without a group', () => {
  const message = { id: 'm', type: 'plain', displayedAt: 1, content: {} };
  expect(toMessageItem(message, {}, {})).toMatchObject({
    senderName: undefined,
    senderImage: {},
    groupImage: undefined,
  });
});

test('finds the icon by template, and the dialog texts by message id', () => {
  const icon = (type: string, templateId: string) => toTitleIcon(type, { templateId });
  expect(icon('gasalarm', 'threat')).toBe(icon('rule', 'kanni001'));
  expect(icon('gasalarm', 'coAlarm')).not.toBe(icon('rule', 'kanni001'));
  expect([icon('rule', 'kanki006'), icon('elecalarm', 'other'), icon('dr', '')]).toEqual([
    ...[undefined, undefined, undefined],
  ]);
  expect(toDialogContent('a5r48y6x').request.confirmLabel).toBe('Stop alarm');
  expect(toDialogContent('constructor')).toEqual({ request: {}, success: {}, failure: {} });
});

test('cuts a long text without splitting an emoji', () => {
  expect(truncateMessage('あ'.repeat(101))).toBe(`${'あ'.repeat(100)}...`);
  expect(truncateMessage(`${'あ'.repeat(99)}😀😀`)).toBe(`${'あ'.repeat(99)}...`);
});
