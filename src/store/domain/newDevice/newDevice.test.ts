import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';

const member = withCloud();

const found = {
  siteId: 'homea',
  model: 'orvel',
  macAddress: 'a4c1385e0f01',
  macType: 'w',
} as const;
const { addDevice } = domain.actions.newDevice;

const signIn = async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(core.actions.device.fetchDevices.request('homea')));
  return store;
};

test('returns the hub that the home already has, even if its MAC address is written differently', async () => {
  member.cloud.store.devices.hub1!.macAddress = 'A4:C1:38:5E:0F:01';
  const store = await signIn();
  expect(await store.dispatch(addDevice.request(found))).toMatchObject({ id: 'hub1' });
});

test('adds a hub again that another phone has removed from the home', async () => {
  const store = await signIn();
  const { devices } = member.cloud.store;
  const { siteId, macAddress } = devices.hub1!;
  delete devices.hub1;
  const added = await store.dispatch(addDevice.request(found));
  expect(devices[added!.id]).toMatchObject({ siteId, macAddress });
});
