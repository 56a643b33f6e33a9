import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';

import { domain } from '..';

const phone = withCloud();
const { saveShortProfile, saveFullProfile } = domain.actions.profile;

/** Somebody else has called the home 実家 while the form still showed its former name. */
const renamed = '古い家';

it.each([
  ['the short form, left as it is', saveShortProfile, '実家', '実家', 'はなこ'],
  ['the short form with another name', saveShortProfile, '実家', '母の家', '母の家'],
  ["the short form with the member's own name", saveShortProfile, '実家', 'はなこ', 'はなこ'],
  ['the short form of a home renamed meanwhile', saveShortProfile, renamed, renamed, 'はなこ'],
  ['the whole form, left as it is', saveFullProfile, '実家', '実家', 'はなこ'],
  ['the whole form with another name', saveFullProfile, '実家', '母の家', '母の家'],
  ['the whole form of a home renamed meanwhile', saveFullProfile, renamed, renamed, 'はなこ'],
])('%s names a shared home and its member', async (_, save, formerName, nickname, member) => {
  const store = await phone.signIn('hanako');
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  await store.dispatch(save.request({ formerName, nickname, siteImage: {}, attribute: {} }));
  expect(phone.cloud.store.sites.homeb!.name).toBe(nickname === formerName ? '実家' : nickname);
  const accounts = Object.values(phone.cloud.store.accounts);
  expect(accounts.find(({ login }) => login === 'hanako')!.user.nickname).toBe(member);
});
