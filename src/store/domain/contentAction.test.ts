import { deviceActionApi } from '@/api/deviceAction';
import { linkOpener, openedOutside } from '@/platform/linking/index.web';
import { NavigationService } from '@/platform/navigation';
import { system } from '@/platform/system';

import { onActionPress, visibleItems, type ContentAction } from './contentAction';

const navigate = jest.spyOn(NavigationService, 'navigateByName').mockReturnValue(true);
const sendEvent = jest.spyOn(deviceActionApi, 'actionDeviceEvent').mockResolvedValue({});
beforeEach(() => {
  jest.clearAllMocks();
  openedOutside.length = 0;
});

const page = 'https://page.example/';
const toView = (more: object = {}, source: object = {}) => [
  ['WebView', { title: '', webViewProps: { source: { uri: page, ...source }, ...more } }],
];
const basic = (type: string) => ({
  authorization: { type, credentials: { username: '花子', password: 'p' } },
});

test.each<[string, ContentAction, unknown[]]>([
  ['the address if there are pages too', { actionPage: [], actionUrl: page }, toView()],
  [
    'the screen if there is a phone number too',
    { actionTel: '0', actionDisplayId: 'DR' },
    [['DR', {}]],
  ],
  [
    'a page with Basic authentication',
    { actionUrl: page, actionUrlData: basic('Basic') },
    toView({}, { headers: { Authorization: `Basic ${Buffer.from('花子:p').toString('base64')}` } }),
  ],
  [
    'a page without credentials if another authentication type is set',
    { actionUrl: page, actionUrlData: basic('Bearer') },
    toView(),
  ],
  [
    'a page without a cache, in incognito mode',
    { actionUrl: page, actionUrlData: { cacheEnabled: false, incognito: true } },
    toView({ cacheEnabled: false, incognito: true }),
  ],
  [
    'a page whose settings are null',
    { actionUrl: page, actionUrlData: null, actionPage: null },
    toView(),
  ],
  [
    'a page whose single settings are null',
    { actionUrl: page, actionUrlData: { authorization: null, cacheEnabled: null } },
    toView(),
  ],
  ['nothing for an address that runs code', { actionUrl: 'javascript:alert(1)' }, []],
  ['nothing if there is no action', { card: { title: 'a' } }, []],
])('a press opens %s', async (_, contents, calls) => {
  await onActionPress({ item: { contents } });
  expect(navigate.mock.calls).toEqual(calls);
});

test.each([
  ['https://page.example/guide.PDF?lang=ja', 'android', true],
  ['https://page.example/guide.pdf', 'ios', false],
  ['https://page.example/?from=guide.pdf', 'android', false],
] as const)('%s on %s opens outside the app: %s', async (actionUrl, os, isOutside) => {
  const open = jest.spyOn(linkOpener, 'open').mockResolvedValue();
  system.os = os;
  await onActionPress({ item: { contents: { actionUrl } } });
  system.os = 'android';
  expect([open, navigate].map(({ mock }) => mock.calls.length)).toEqual(
    isOutside ? [1, 0] : [0, 1],
  );
  open.mockRestore();
});

test('dials a phone number, and uses `actionData` instead of the contents of the item', async () => {
  const item = { contents: { actionUrl: page } };
  await onActionPress({ item, actionData: { actionTel: '0120-000-000' } });
  expect(openedOutside).toEqual(['tel:0120-000-000']);
  expect(navigate).not.toHaveBeenCalled();
});

test('passes an operation to `onPress`, or runs it without `onPress`', async () => {
  const data = { siteId: 'a', deviceId: 'b' };
  const contents = { actionEventId: '4001', actionEventData: data };
  const onPress = jest.fn();
  await onActionPress({ item: { contents }, onPress });
  expect(onPress).toHaveBeenCalledWith(deviceActionApi.actionDeviceEvent, '4001', data);
  expect(sendEvent).not.toHaveBeenCalled();

  sendEvent.mockRejectedValueOnce(new Error());
  await onActionPress({ item: { contents } });
  expect(sendEvent).toHaveBeenCalledWith('4001', data);
});

test('shows an item only if `display` is exactly true', () => {
  expect(visibleItems([{ display: 'true' }, {}])).toBe(false);
  expect(visibleItems([{ button: { display: true } }], 'button')).toBe(true);
  expect(visibleItems(undefined)).toBe(false);
});
