import { externalApiConfig } from '@/config/envMap';
import { settings } from '@/config/settings';
import { withCloud } from '@/store/testing/signedIn';

import { maintenanceChecker, readCallback } from './signInPage';

const member = withCloud();

const tokens = 'access_token=a%2Fb&web_view_id=c';

test.each<[string, (callback: string) => string]>([
  ['quotes the callback', (own) => `https://other.example/?next=${own}?${tokens}`],
  ['quotes the callback beside tokens', (own) => `https://other.example/?${tokens}&next=${own}`],
  ['begins like it', (own) => `${own.replace(/(\/\/[^:/]+)/, '$1.other.example')}?${tokens}`],
  ['is below the callback', (own) => `${own}/more?${tokens}`],
  ['has another port', (own) => `${own.replace(/:\d+/, ':1')}?${tokens}`],
  ['has an empty token', (own) => `${own}?access_token=&web_view_id=c`],
  ['has no token', (own) => own],
  ['is empty', () => ''],
])('rejects an address that %s', (_, toAddress) => {
  expect(readCallback(toAddress(settings.signInRedirectUrl), 'access_token')).toBeNull();
});

test.each(['', '?', '?page=1'])('returns the callback parameters: %j', (appended) => {
  const address = `${settings.signInRedirectUrl}?${tokens}${appended}`;
  expect(readCallback(address, 'access_token')).toEqual({ access_token: 'a/b', web_view_id: 'c' });
});

test('reports maintenance only for status 503', async () => {
  const uri = `${externalApiConfig.apiEndpoint}/authCustom/corvane_lumadex`;
  const check = async (status: number) => {
    member.cloud.answer({ path: /^\/authCustom\//, status });
    return maintenanceChecker(uri);
  };
  expect([await check(503), await check(500), await check(404), await check(200)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(await maintenanceChecker(uri.replace(/:\d+/, ':1'))).toBe(false);
});
