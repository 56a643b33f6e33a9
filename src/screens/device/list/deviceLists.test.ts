import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

import { getExternalServiceIds, getTouchIdsOfOrvel, getUnconnectedTouchIds } from './deviceLists';

const member = withCloud();

test('lists a sensor whose hub was deleted without it', async () => {
  delete member.cloud.store.devices.hub1;
  const store = await member.signIn('hanako');
  await until(() => core.selectors.device.getTouchList(store.getState()).length > 0);
  expect(getUnconnectedTouchIds(store.getState())).toEqual(
    expect.arrayContaining(['door1', 'window1', 'touch3']),
  );
});

test('deletes a sensor that the server no longer has, because an earlier response may be lost', async () => {
  const store = await member.signIn('hanako');
  delete member.cloud.store.devices.door1;
  const { deleteDevice } = core.actions.device;
  await store.dispatch(deleteDevice.request({ siteId: 'homea', id: 'door1', model: 'touch' }));
  expect(getTouchIdsOfOrvel(store.getState(), { deviceId: 'hub1' })).toEqual(['window1']);
});

test('does not list the services of the previous home after a change of homes', async () => {
  const store = await member.signIn('hanako');
  const getServices = () => getExternalServiceIds(store.getState());
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  await until(() => getServices().includes('enertalk'));
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  expect(getServices()).toEqual([]);
});
