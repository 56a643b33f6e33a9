import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

import { getExternalServiceIds, getTouchIdsOfOrvel, getUnconnectedTouchIds } from './deviceLists';

const member = withCloud();

test('a sensor that couldn’t leave with its hub is still in the list', async () => {
  const store = await member.signIn('hanako');
  const { device } = core.selectors;
  await until(() => device.getTouchList(store.getState()).length > 0);
  expect(getTouchIdsOfOrvel(store.getState(), { deviceId: 'hub1' })).toContain('door1');

  member.cloud.answer({ method: 'DELETE', path: /door1$/, status: 500 });
  await store.dispatch(
    core.actions.device.deleteDevice.request({ siteId: 'homea', id: 'hub1', model: 'orvel' }),
  );
  await until(() => !member.cloud.store.devices.window1);
  await until(() => getUnconnectedTouchIds(store.getState()).includes('door1'));
  expect(getUnconnectedTouchIds(store.getState())).not.toContain('window1');
});

test('a sensor that has gone already can be deleted: the first answer may have got lost', async () => {
  const store = await member.signIn('hanako');
  delete member.cloud.store.devices.door1;
  const { deleteDevice } = core.actions.device;
  await store.dispatch(deleteDevice.request({ siteId: 'homea', id: 'door1', model: 'touch' }));
  expect(getTouchIdsOfOrvel(store.getState(), { deviceId: 'hub1' })).toEqual(['window1']);
});

test('the services of a home that was left are none of the next one', async () => {
  const store = await member.signIn('hanako');
  const getServices = () => getExternalServiceIds(store.getState());
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  await until(() => getServices().includes('enertalk'));
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  expect(getServices()).toEqual([]);
});
