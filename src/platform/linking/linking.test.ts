import { settings } from '@/config/settings';

import { isOwnPage, isSafeAddress } from './guard';
import { openedOutside } from './index.web';
import { openUrl } from './openUrl';

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  '\u0001vbscript:x',
  'data:text/html,<p>',
  'blob:https://a.example/1',
  'file:///etc/hosts',
  'intent://scan/#Intent;end',
  '',
  undefined,
  7 as never,
])('refuses %j', async (address) => {
  expect(isSafeAddress(address)).toBe(false);
  await openUrl(address);
  expect(openedOutside).toEqual([]);
});

test.each(['https://a.example/?u=javascript:x', 'tel:110', 'mailto:a@b.example', 'otherapp://x'])(
  'opens %s',
  (address) => expect(isSafeAddress(address)).toBe(true),
);

test.each(['https://own.example', 'https://own.example/'])(
  'counts only pages of the site %s as the own ones',
  (site) => {
    jest.replaceProperty(settings, 'ownSites', [site]);
    const pages = ['https://own.example', 'https://own.example/page', 'https://other.example/'];
    expect(pages.filter(isOwnPage)).toEqual(pages.slice(0, 2));
  },
);

test('a double tap opens one page, a later tap opens it again', async () => {
  jest.useFakeTimers();
  const tap = (address: string) => openUrl(address);
  await Promise.all([tap('tel:110'), tap('tel:110')]);
  expect(openedOutside).toEqual(['tel:110']);
  jest.advanceTimersByTime(400);
  await tap('tel:110');
  expect(openedOutside).toEqual(['tel:110', 'tel:110']);
});
