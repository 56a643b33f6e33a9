import { screen } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { CongestionSetting } from './CongestionSetting';

const member = withCloud();

test.each([
  [2, '標準', true],
  [undefined, '未設定', false],
])('a hub with sensitivity %s shows %s', async (value, label, canSave) => {
  member.cloud.store.devices.hub2!.option = value ? { threshold: { sniffer: { value } } } : {};
  const store = await member.signIn('hanako');
  await store.dispatch(core.actions.device.fetchDevices.request('homea'));
  mount((props) => <CongestionSetting {...props} />, {
    store,
    params: { type: 'orvel3', item: { deviceId: 'hub2' } },
  });
  screen.getByText(label);
  const save = screen.getByRole('button', { name: '設定' });
  if (canSave) expect(save).toBeEnabled();
  else expect(save).toBeDisabled();
});
