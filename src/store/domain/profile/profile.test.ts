import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';

import { domain } from '..';

const phone = withCloud();
const { saveShortProfile, saveFullProfile } = domain.actions.profile;

it.each([
  ['the short form, left as it is', saveShortProfile, '実家', 'はなこ'],
  ['the short form with another name', saveShortProfile, '母の家', '母の家'],
  ["the short form with the member's own name", saveShortProfile, 'はなこ', 'はなこ'],
  ['the whole form, left as it is', saveFullProfile, '実家', 'はなこ'],
  ['the whole form with another name', saveFullProfile, '母の家', '母の家'],
])('%s names a shared home and its member', async (_, save, nickname, member) => {
  const store = await phone.signIn('hanako');
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  await store.dispatch(save.request({ nickname, siteImage: {}, attribute: {} }));
  expect(phone.cloud.store.sites.homeb!.name).toBe(nickname);
  const accounts = Object.values(phone.cloud.store.accounts);
  expect(accounts.find(({ login }) => login === 'hanako')!.user.nickname).toBe(member);
});
