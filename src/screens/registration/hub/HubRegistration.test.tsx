import { fireEvent, screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { NavigationService } from '@/platform/navigation';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { AddDevice } from '../AddDevice';

const ADDRESS = 'a4c1385e2a77';
const member = withCloud();
const push = jest.spyOn(NavigationService, 'push').mockReturnValue(true);

const search = async (ssid?: string) => {
  push.mockClear();
  bluetooth.clear();
  bluetooth.place('orvel', ADDRESS);
  const { devices } = member.cloud.store;
  devices.hub9 = { ...devices.hub1!, id: 'hub9', macAddress: ADDRESS, option: { ssid } };
  const store = await member.signIn('hanako');
  mount((props) => <AddDevice {...props} />, { store, params: { model: 'orvel' } });
};

test('a hub that was left before it had a network goes on there', async () => {
  await search();
  await until(() => push.mock.calls.length);
  expect(push).toHaveBeenCalledWith('WifiSelector', expect.objectContaining({ model: 'orvel' }));
  expect(screen.queryByText(/登録済み/)).toBeNull();
});

test('a hub on the Wi-Fi has to be initialised first', async () => {
  await search('sakura-wifi');
  await screen.findByText(/登録済み/);
  expect(push).not.toHaveBeenCalled();
});

test('a gas alarm that was left half way begins anew, on a line that fails too', async () => {
  push.mockClear();
  bluetooth.clear();
  bluetooth.place('gasalarm', ADDRESS);
  member.cloud.store.devices.gas1!.macAddress = ADDRESS;
  const store = await member.signIn('hanako');
  mount((props) => <AddDevice {...props} />, { store, params: { model: 'gasalarm' } });
  member.cloud.answer({ method: 'DELETE', path: /gas1$/, status: 500, times: 1 });
  fireEvent.press(await screen.findByText('次へ'));
  fireEvent.press(await screen.findByText('もう一度試す'));
  await until(() => push.mock.calls.length);
  expect(member.cloud.store.devices).not.toHaveProperty('gas1');
});

test('the nearest of several hubs joins the home', async () => {
  push.mockClear();
  bluetooth.clear();
  bluetooth.place('orvel', 'a4c1385e2a99', { rssi: -55 });
  bluetooth.place('orvel', ADDRESS, { rssi: -48 });
  const store = await member.signIn('hanako');
  mount((props) => <AddDevice {...props} />, { store, params: { model: 'orvel' } });
  await until(() => push.mock.calls.length);
  expect(push.mock.calls[0]![1]).toMatchObject({ device: { macAddress: ADDRESS } });
});

test('no search goes on behind another screen', async () => {
  const store = await member.signIn('hanako');
  const params = { model: 'orvel' };
  const { leave } = mount((props) => <AddDevice {...props} />, { store, params });
  await until(() => bluetooth.log.at(-1)?.did === 'scan');
  await leave();
  expect(bluetooth.log.at(-1)).toEqual({ did: 'stop' });
});
