import { analytics } from '@/platform/analytics';
import { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';

import type { LoggedItem } from './actions';

const { log } = domain.actions;

const logEvent = jest.spyOn(analytics, 'logEvent');
const logScreenView = jest.spyOn(analytics, 'logScreenView');
beforeEach(() => jest.clearAllMocks());

const { store } = createAppStore();

const open = (currentScreen: string, type?: string, item?: object, prevScreen = 'Service') =>
  store.dispatch(
    log.logCurrentScreen({
      prevScreen,
      currentScreen,
      action: { params: { type, item: item as LoggedItem } },
    }),
  );

const own = { siteId: 'a', id: 'a_1' };
const toCard = (service: string, type: string, subtype: string) => [
  'card',
  { siteId: 'a', cardId: 'a_1', service, type, subtype },
];

test.each([
  ['Rule_Detail', 'rule', { templateId: 'kanni001' }, toCard('std', 'rule', 'kanni001')],
  ['Orvel3_Detail', 'orvel3', { templateId: 'sniffer' }, toCard('std', 'orvel3', '')],
  [
    'ServiceStack_MimamoriSetting',
    'energyRule',
    { type: 'energyRule', kind: 'mimamoriSetting' },
    toCard('app', 'energyRule', 'mimamoriSetting'),
  ],
])('logs a card event when %s is opened from the home tab', (screen, type, item, event) => {
  open(screen, type, { ...own, ...item });
  expect(logEvent.mock.calls).toEqual([event]);
  expect(logScreenView).toHaveBeenCalledWith({ screen_class: screen, screen_name: screen });
});

test('logs the card of an external service with the id of its link', () => {
  open('Enertalk_Detail', 'enertalk', { ...own, tagId: 't' });
  const [name, params] = toCard('ext', 'enertalk', 'a_t');
  expect(logEvent.mock.calls).toEqual([[name, { ...(params as object), externalid: '' }]]);
});

test.each([
  [
    'opened from another screen than the home tab',
    () => open('Rule_Detail', 'rule', own, 'Message'),
  ],
  ['that shows no details', () => open('AddSetting', 'rule', own)],
  ['without a card', () => open('Rule_Detail')],
])('logs only a screen view for a screen %s', (_, visit) => {
  visit();
  expect(logEvent).not.toHaveBeenCalled();
  expect(logScreenView).toHaveBeenCalledTimes(1);
});

test('logs an opened address only on the home tab, cut to 100 characters', () => {
  const actionUrl = `https://a.example/${'x'.repeat(100)}`;
  const item = { ...own, type: 'advertisement', contents: { actionUrl, actionUrlData: null } };
  const press = (routeName: string) =>
    store.dispatch(log.logActionUrl({ navigation: { state: { routeName } }, item }));
  press('Message');
  expect(logEvent).not.toHaveBeenCalled();
  press('Service');
  const [name, params] = toCard('std', 'advertisement', '');
  expect(logEvent.mock.calls).toEqual([
    [name, { ...(params as object), actionUrl: actionUrl.slice(0, 100), description: '' }],
  ]);
});

test('keeps logging after an event that cannot be logged', () => {
  jest.spyOn(console, 'error').mockImplementation();
  open('Rule_Detail', 'rule', { ...own, id: 5 });
  expect(logEvent).not.toHaveBeenCalled();
  open('Rule_Detail', 'rule', own);
  expect(logEvent).toHaveBeenCalledTimes(1);
});
