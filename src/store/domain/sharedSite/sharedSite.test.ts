import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

import { findVisibilityChanges } from './shared/module';

const { sharedSite, main } = domain.actions;
const { shared, members } = domain.selectors.sharedSite;

const member = withCloud();

const toIds = (letters: string) => [...letters].map((id) => ({ id }));
const toEntries = (letters: string) =>
  Object.fromEntries([...letters].map((id) => [id, { visible: true, updatedAt: 1 }]));
const toVisible = (letters: string) =>
  toIds(letters).map((site) => ({ ...site, visible: true, updatedAt: 1 }));

test.each([
  ['three homes at first', { shared: 'abcde', known: '', visible: '' }, 'a+ b+ c+ d- e-'],
  [
    'hidden homes when the visible ones no longer exist',
    { shared: 'de', known: 'abcde', visible: '' },
    'd+ e+',
  ],
  ['a new home before a hidden one', { shared: 'adef', known: 'ade', visible: 'a' }, 'f+ d+'],
  ['a new home for a free place', { shared: 'abdfg', known: 'abcd', visible: 'ab' }, 'f+ g-'],
  ['no new home without a free place', { shared: 'abcf', known: 'abc', visible: 'abc' }, ''],
  ['one less when a home is back', { shared: 'abcd', known: 'abcd', visible: 'dabc' }, 'd-'],
])('offers %s', (_, { shared: all, known, visible }, expected) => {
  const changes = findVisibilityChanges(toIds(all), toEntries(known), toVisible(visible));
  expect(changes.map((change) => change.id + (change.visible ? '+' : '-')).join(' ')).toBe(
    expected,
  );
});

test('stores the offered homes for each selected home, and replaces one that no longer exists', async () => {
  const store = await member.signIn('hanako');
  const getOffer = () =>
    shared
      .getVisibleSites(store.getState())
      .map(({ id }) => id)
      .sort();
  await until(() => getOffer().length);
  expect(getOffer()).toEqual(['homeb', 'homec', 'homed']);

  await store.dispatch(domain.actions.changeSite.changeSite.request('homec'));
  expect(getOffer()).toEqual([]);
  await until(() => getOffer().length);

  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  delete member.cloud.store.sites.homec;
  await store.dispatch(domain.actions.init.fetchInit.request());
  await store.dispatch(main.fetchMain.request());
  expect(getOffer()).toEqual(['homeb', 'homed', 'homee']);
});

test('offers a home that is shared with the member later', async () => {
  const { sites } = member.cloud.store;
  const { access } = sites.homeb!;
  sites.homeb!.access = {};
  const store = await member.signIn('hanako');
  const getOffer = () => shared.getVisibleSites(store.getState()).map(({ id }) => id);
  await until(() => getOffer().length);
  store.dispatch(sharedSite.shared.saveSharedSiteVisible({ id: 'homea' }));
  for (const id of ['homec', 'homed']) delete sites[id];
  sites.homeb!.access = access;
  store.dispatch(core.actions.site.fetchSites.request());
  await until(() => getOffer().includes('homeb'));
});

test('fetches the members of each home only once, unless forced to', async () => {
  const store = await member.signIn('hanako');
  const fetch = (siteId: string, isForce?: boolean) =>
    store.dispatch(sharedSite.members.fetchShareSites.request({ siteId, isForce }));
  const invite = (siteId: string, email: string) =>
    store.dispatch(sharedSite.members.createShareSite.request({ siteId, data: { email } }));
  await invite('homea', 'aki+lx@mail.example');
  await fetch('homea');
  await invite('homea', 'natsu@mail.example');
  member.cloud.clearRequests();

  expect((await fetch('homea'))?.members).toHaveLength(1);
  expect((await fetch('homeb'))?.members).toEqual([]);
  expect((await fetch('homea', true))?.members).toHaveLength(2);
  expect(member.getRequests()).toEqual(['GET /sites/homeb/members', 'GET /sites/homea/members']);
  expect(member.cloud.requests().at(-1)?.query).toEqual({ 'sharedSiteTypes[0]': 'member' });

  // The members disappear at once, before a new list has loaded.
  const selectedReqeustEmails = ['aki+lx@mail.example', 'natsu@mail.example'];
  await store.dispatch(
    sharedSite.members.deleteShareSites.request({ siteId: 'homea', selectedReqeustEmails }),
  );
  expect(members.hasMembers(store.getState())).toBe(false);
  await fetch('homea', true);
  expect(members.hasMembers(store.getState())).toBe(false);
});
