import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

const { fetchInstallable } = domain.actions.userInitial;
const { getShowModels, getShowExternalServices, getInitialModel } = domain.selectors.userInitial;

const member = withCloud();

test('lists that the platform has nothing for are empty', async () => {
  const store = await member.signIn('hanako');
  const none = { models: null, initialModels: null, externalServices: null };
  const fetch = async (answer: object) => {
    member.cloud.answer({ path: /installable/, times: 1, body: { ...none, ...answer } });
    await store.dispatch(fetchInstallable.request('homea'));
    return store.getState();
  };
  const bare = await fetch({ displayOption: null });
  expect([getShowModels(bare), getShowExternalServices(bare)]).toEqual([[], []]);
  expect(getInitialModel(bare)).toBeUndefined();

  const displayOption = { hiddenModels: null, hiddenExternalServices: null };
  expect(getShowModels(await fetch({ models: ['orvel'], displayOption }))).toEqual(['orvel']);
});
