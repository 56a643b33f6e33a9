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
  ['the first three at first', { shared: 'abcde', known: '', visible: '' }, 'a+ b+ c+ d- e-'],
  [
    'hidden homes when the others have ended',
    { shared: 'de', known: 'abcde', visible: '' },
    'd+ e+',
  ],
  ['a new home before a hidden one', { shared: 'adef', known: 'ade', visible: 'a' }, 'f+ d+'],
  ['a new home for a free place', { shared: 'abdfg', known: 'abcd', visible: 'ab' }, 'f+ g-'],
  ['no new home without one', { shared: 'abcf', known: 'abc', visible: 'abc' }, ''],
  ['one less when a home is back', { shared: 'abcd', known: 'abcd', visible: 'dabc' }, 'd-'],
])('offers %s', (_, { shared: all, known, visible }, expected) => {
  const changes = findVisibilityChanges(toIds(all), toEntries(known), toVisible(visible));
  expect(changes.map((change) => change.id + (change.visible ? '+' : '-')).join(' ')).toBe(
    expected,
  );
});

test('the choice belongs to the selected home, and outlasts a lost one', async () => {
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

test('a home that is shared with the member meanwhile is offered', async () => {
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

test('members are asked for once, each home for its own', async () => {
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

  // On a bad line the new list may never come.
  const selectedReqeustEmails = ['aki+lx@mail.example', 'natsu@mail.example'];
  await store.dispatch(
    sharedSite.members.deleteShareSites.request({ siteId: 'homea', selectedReqeustEmails }),
  );
  expect(members.hasMembers(store.getState())).toBe(false);
  await fetch('homea', true);
  expect(members.hasMembers(store.getState())).toBe(false);
});
