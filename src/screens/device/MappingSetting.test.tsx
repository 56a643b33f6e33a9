import { act, fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { MappingSetting } from './MappingSetting';

const member = withCloud();

test.each(['before the page opens', 'while it is open'])(
  'keeps a sensor that another phone has connected to the hub %s',
  async (moment) => {
    const store = await member.signIn('hanako');
    const { touch3, window1 } = member.cloud.store.devices;
    const isLate = moment === 'while it is open';
    if (!isLate) touch3!.parentId = 'hub1';
    mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
    await screen.findByRole('checkbox', { name: '寝室', checked: !isLate });
    touch3!.parentId = 'hub1';
    fireEvent.press(screen.getByRole('checkbox', { name: 'リビングの窓' }));
    fireEvent.press(screen.getByRole('button', { name: '接続する' }));
    await screen.findByText('センサーとの接続設定が完了しました。');
    expect(touch3!.parentId).toBe('hub1');
    expect(window1!.parentId).toBeUndefined();
    screen.getByRole('checkbox', { name: '寝室', checked: true });
  },
);

test('keeps a sensor that another phone has connected to another hub while the page is open', async () => {
  const store = await member.signIn('hanako');
  const { door1, touch3 } = member.cloud.store.devices;
  mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
  await screen.findByRole('checkbox', { name: '玄関', checked: true });
  door1!.parentId = 'hub2';
  fireEvent.press(screen.getByRole('checkbox', { name: '寝室' }));
  fireEvent.press(screen.getByRole('button', { name: '接続する' }));
  await screen.findByText('センサーとの接続設定が完了しました。');
  expect([door1!.parentId, touch3!.parentId]).toEqual(['hub2', 'hub1']);
  expect(screen.queryByRole('checkbox', { name: '玄関' })).toBeNull();
});

test('keeps the sensors of the hub when the server returns no list of devices', async () => {
  const store = await member.signIn('hanako');
  const { door1, window1 } = member.cloud.store.devices;
  mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
  fireEvent.press(await screen.findByRole('checkbox', { name: '寝室' }));
  member.cloud.answer({ path: /devices$/, text: 'null', times: 1 });
  fireEvent.press(screen.getByRole('button', { name: '接続する' }));
  await screen.findByText(/^センサーと接続できませんでした。/);
  expect([door1!.parentId, window1!.parentId]).toEqual(['hub1', 'hub1']);
});

test('disconnects a sensor that was connected just before', async () => {
  const store = await member.signIn('hanako');
  const { touch3 } = member.cloud.store.devices;
  mount(MappingSetting, { store, params: { deviceId: 'hub1' } });
  for (const parentId of ['hub1', undefined]) {
    fireEvent.press(await screen.findByRole('checkbox', { name: '寝室' }));
    fireEvent.press(screen.getByRole('button', { name: '接続する' }));
    await screen.findByText('センサーとの接続設定が完了しました。');
    await act(async () => fireEvent.press(screen.getByRole('button', { name: '確認' })));
    expect(touch3!.parentId).toBe(parentId);
  }
});

test('starts with the sensors of the next hub on the same page, and keeps those of the first hub', async () => {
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
