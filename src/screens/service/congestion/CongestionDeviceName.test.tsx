import { screen, waitFor } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { CongestionDeviceName } from './CongestionDeviceName';

const member = withCloud();

test('allows a new name only after the hub has been loaded', async () => {
  const store = await member.signIn('hanako');
  const { devices } = member.cloud.store;
  devices.hub9 = { ...devices.hub2!, id: 'hub9' };
  mount(<CongestionDeviceName deviceId="hub9" />, { store });
  const update = () => screen.getByRole('button', { name: '更新する' });
  expect(update()).toBeDisabled();
  store.dispatch(core.actions.device.fetchDevices.request('homea'));
  await waitFor(() => expect(update()).toBeEnabled());
});
