import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';

const member = withCloud();

test('a hub that another phone has taken out of the home joins it anew', async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(core.actions.device.fetchDevices.request('homea')));
  const { devices } = member.cloud.store;
  const { siteId, model, macAddress } = devices.hub1!;
  delete devices.hub1;
  const { addDevice } = domain.actions.newDevice;
  const found = { siteId, model, macAddress, macType: 'w' as const };
  const added = await store.dispatch(addDevice.request(found));
  expect(devices[added!.id]).toMatchObject({ siteId, macAddress });
});
