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
  await until(() => getIds().length === 2);
  expect(getIds().sort()).toEqual(['co2a', 'touch3']);
  const [hub, ...sensors] = member.getRequests().filter((line) => line.startsWith('DELETE'));
  expect(hub).toBe('DELETE /sites/homea/devices/hub1');
  expect(sensors.sort()).toEqual([
    'DELETE /sites/homea/devices/door1',
    'DELETE /sites/homea/devices/window1',
  ]);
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
