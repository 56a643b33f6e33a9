import type { SiteOption } from '@/api/site';
import { settings } from '@/config/settings';
import { toFaqUrl } from '@/screens/common/supportSite';

import { getFaqMenus } from './faqMenus';

test.each<[SiteOption['support'], object]>([
  [undefined, { label: 'About setting', uri: 'setting_support/' }],
  [{ setting: { uri: 'own/' } }, { label: 'About setting', uri: 'own/' }],
  [{ setting: { label: 'ガス警報器', uri: '' } }, { label: 'ガス警報器', uri: 'setting_support/' }],
])('for the support option %j, uses the defaults for what it lacks', (support, setting) => {
  const trouble = { label: 'When in trouble', uri: 'trouble_support/' };
  expect(getFaqMenus.resultFunc({ option: { support } })).toEqual([setting, trouble]);
});

test('encodes the group id in the address', () => {
  const selectedSite = { groupId: 'a&admin=1#' };
  expect(toFaqUrl({ selectedSite, routeUrl: 'own/' })).toBe(
    `${settings.supportSiteUrl}own/?groupid=a%26admin%3D1%23`,
  );
});
