import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

const { fetchRemoconService } = domain.actions.service.remocon;
const selectors = domain.selectors.service.remocon;

const member = withCloud();

test('a controller whose last remote has gone still belongs to the home, and hides no other', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  const remote = { id: 'remote2', controlDeviceId: 'b' };
  const groups = [
    { controlDeviceId: 'a' },
    { controlDeviceId: 'b', items: [remote] },
    { controlDeviceId: 'c', items: null },
  ];
  member.cloud.answer({ path: '/sites/homea/remotes', body: groups });
  await store.dispatch(fetchRemoconService.request());
  expect(selectors.getControlDeviceIdOfRemocons(store.getState())).toEqual(['a', 'b', 'c']);
  expect(selectors.getRemoconList(store.getState())).toEqual([remote]);
});
