import { fireEvent, screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { system } from '@/platform/system';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SensorFinder } from './SensorFinder';

const member = withCloud();

test("shows a sensor as disconnected only after today's values have been loaded", async () => {
  const store = await member.signIn('hanako');
  const device = member.cloud.store.devices.co2a!;
  const path = /co2a.datas$/;
  const open = () => mount((props) => <SensorFinder {...props} />, { store, params: { device } });
  member.cloud.answer({ path, status: 500, times: 1 });
  open();
  await screen.findByText('電池残量：約87%');
  await until(() => member.cloud.requests({ path }).length);
  screen.getByText('オルヴェルハブとの通信：?');
  screen.unmount();

  member.cloud.answer({ path, body: {}, times: 1 });
  open();
  screen.getByText('オルヴェルハブとの通信：?');
  await screen.findByText('オルヴェルハブとの通信：つながっていません');
});

test('shows a dialog if Bluetooth is off, during the search for the sensor and before it', async () => {
  system.os = 'ios';
  const device = { id: '1', siteId: 'home', model: 'co2', name: '居間', macAddress: 'a4c1385e' };
  mount((props) => <SensorFinder {...props} />, { params: { device } });
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  press('機器の状態確認');
  await until(() => bluetooth.log.at(-1)?.did === 'scan');
  bluetooth.adapter.state = 'PoweredOff';
  await screen.findByText('Bluetoothがオフです');
  press('キャンセル');
  await until(() => !screen.queryByText('Bluetoothがオフです'));
  press('機器の状態確認');
  await screen.findByText('Bluetoothがオフです');
});
