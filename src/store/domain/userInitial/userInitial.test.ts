import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

const { fetchInstallable, registerCustomerId } = domain.actions.userInitial;
const { getShowModels, getShowExternalServices, getInitialModel, getInstallableSiteId } =
  domain.selectors.userInitial;

const member = withCloud();

test('returns empty lists if the server sends null', async () => {
  const store = await member.signIn('hanako');
  const none = { models: null, initialModels: null, externalServices: null };
  const fetch = async (response: object) => {
    member.cloud.answer({ path: /installable/, times: 1, body: { ...none, ...response } });
    await store.dispatch(fetchInstallable.request('homea'));
    return store.getState();
  };
  const bare = await fetch({ displayOption: null });
  expect([getShowModels(bare), getShowExternalServices(bare)]).toEqual([[], []]);
  expect(getInitialModel(bare)).toBeUndefined();

  const displayOption = { hiddenModels: null, hiddenExternalServices: null };
  expect(getShowModels(await fetch({ models: ['orvel'], displayOption }))).toEqual(['orvel']);
});

test('selects the home that the member has registered', async () => {
  const { access } = member.cloud.store.sites.homea!;
  member.cloud.store.sites.homea!.access = {};
  const store = await member.signIn('hanako');
  const getHome = () => core.selectors.site.getSelectedSiteId(store.getState());
  expect(getHome()).not.toBe('homea');
  member.cloud.store.sites.homea!.access = access;
  await store.dispatch(registerCustomerId.request({ customerId: 'home0001' }));
  expect([getHome(), getInstallableSiteId(store.getState())]).toEqual(['homea', 'homea']);
});
