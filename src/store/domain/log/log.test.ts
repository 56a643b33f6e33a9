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
])('who opens %s from the home has opened a card', (screen, type, item, event) => {
  open(screen, type, { ...own, ...item });
  expect(logEvent.mock.calls).toEqual([event]);
  expect(logScreenView).toHaveBeenCalledWith({ screen_class: screen, screen_name: screen });
});

test("an external service's card is counted with its link", () => {
  open('Enertalk_Detail', 'enertalk', { ...own, tagId: 't' });
  const [name, params] = toCard('ext', 'enertalk', 'a_t');
  expect(logEvent.mock.calls).toEqual([[name, { ...(params as object), externalid: '' }]]);
});

test.each([
  ['from another screen', () => open('Rule_Detail', 'rule', own, 'Message')],
  ['that is no detail', () => open('AddSetting', 'rule', own)],
  ['without a card', () => open('Rule_Detail')],
])('a screen %s is only a screen', (_, visit) => {
  visit();
  expect(logEvent).not.toHaveBeenCalled();
  expect(logScreenView).toHaveBeenCalledTimes(1);
});

test('an address is counted where its card is, cut to what the service takes', () => {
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

test('what cannot be counted costs that event alone', () => {
  jest.spyOn(console, 'error').mockImplementation();
  open('Rule_Detail', 'rule', { ...own, id: 5 });
  expect(logEvent).not.toHaveBeenCalled();
  open('Rule_Detail', 'rule', own);
  expect(logEvent).toHaveBeenCalledTimes(1);
});
