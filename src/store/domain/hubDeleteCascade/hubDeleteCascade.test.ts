import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';

const member = withCloud();

test('a hub takes its own sensors along, whatever home is looked at', async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ method: 'DELETE', path: /hub1$/, delay: 30 });
  const deletion = store.dispatch(
    core.actions.device.deleteDevice.request({ siteId: 'homea', id: 'hub1', model: 'orvel' }),
  );
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  await deletion;
  const getIds = () =>
    core.selectors.device.getTouchList(store.getState(), { siteId: 'homea' }).map(({ id }) => id);
  const { devices } = member.cloud.store;
  await until(() => !devices.door1 && !devices.window1);
  expect(getIds().sort()).toEqual(['co2a', 'touch3']);
  const [hub, ...sensors] = member.getRequests().filter((line) => line.startsWith('DELETE'));
  expect(hub).toBe('DELETE /sites/homea/devices/hub1');
  expect(sensors.sort()).toEqual([
    'DELETE /sites/homea/devices/door1',
    'DELETE /sites/homea/devices/window1',
  ]);
});

test('its sensors go at once on a slow line too, and one that can’t be deleted comes back', async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ method: 'DELETE', path: /window1$/, delay: 100, status: 500 });
  const { deleteDevice } = core.actions.device;
  await store.dispatch(deleteDevice.request({ siteId: 'homea', id: 'hub1', model: 'orvel' }));
  const getDevices = () => core.selectors.device.getDeviceMap(store.getState());
  expect(Object.keys(getDevices()).filter((id) => /door1|window1/.test(id))).toEqual([]);
  await until(() => getDevices().window1);
  await until(() => !member.cloud.store.devices.door1);
});

test('what another phone has hung elsewhere stays, and what it has hung there goes', async () => {
  const store = await member.signIn('hanako');
  const { devices } = member.cloud.store;
  devices.window1!.parentId = 'hub2';
  devices.touch3!.parentId = 'hub1';
  await store.dispatch(
    core.actions.device.deleteDevice.request({ siteId: 'homea', id: 'hub1', model: 'orvel' }),
  );
  await until(() => !devices.door1 && !devices.touch3);
  expect(devices).toHaveProperty('window1');
});
