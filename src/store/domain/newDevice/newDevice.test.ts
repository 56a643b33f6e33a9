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

test('a hub of the home is gone on with, however its record writes the address', async () => {
  member.cloud.store.devices.hub1!.macAddress = 'A4:C1:38:5E:0F:01';
  const store = await signIn();
  expect(await store.dispatch(addDevice.request(found))).toMatchObject({ id: 'hub1' });
});

test('a hub that another phone has taken out of the home joins it anew', async () => {
  const store = await signIn();
  const { devices } = member.cloud.store;
  const { siteId, macAddress } = devices.hub1!;
  delete devices.hub1;
  const added = await store.dispatch(addDevice.request(found));
  expect(devices[added!.id]).toMatchObject({ siteId, macAddress });
});
