import { act, fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { MappingSetting } from './MappingSetting';

const member = withCloud();

test('what another phone has hung on the hub meanwhile stays there', async () => {
  const store = await member.signIn('hanako');
  const { touch3, window1 } = member.cloud.store.devices;
  touch3!.parentId = 'hub1';
  mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
  await screen.findByRole('checkbox', { name: '寝室', checked: true });
  fireEvent.press(screen.getByRole('checkbox', { name: 'リビングの窓' }));
  fireEvent.press(screen.getByRole('button', { name: '接続する' }));
  await screen.findByText('センサーとの接続設定が完了しました。');
  expect(touch3!.parentId).toBe('hub1');
  expect(window1!.parentId).toBeUndefined();
});

test('another hub on the same page begins with its own sensors, and leaves the first one alone', async () => {
  const store = await member.signIn('hanako');
  const { door1, window1, co2a, touch3 } = member.cloud.store.devices;
  const { navigation } = mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
  await screen.findByRole('checkbox', { name: '玄関', checked: true });
  fireEvent.press(screen.getByRole('checkbox', { name: '寝室' }));
  await act(async () => navigation.navigate('Screen', { deviceId: 'hub2' }));
  await screen.findByRole('checkbox', { name: 'リビング', checked: true });
  screen.getByRole('checkbox', { name: '寝室', checked: false });
  fireEvent.press(screen.getByRole('button', { name: '接続する' }));
  await screen.findByText('センサーとの接続設定が完了しました。');
  const hubs = [door1, window1, co2a, touch3].map((sensor) => sensor!.parentId);
  expect(hubs).toEqual(['hub1', 'hub1', 'hub2', undefined]);
});
