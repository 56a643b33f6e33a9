import { act, fireEvent, screen } from '@testing-library/react-native';

import type { SensorDatum } from '@/api/data';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { TouchDeviceCard } from './TouchDeviceCard';

const member = withCloud();

const openHome = async () => {
  const store = await member.signIn('hanako');
  store.dispatch(core.actions.device.fetchDevices.request('homea'));
  await until(() => core.selectors.device.getTouchList(store.getState()).length);
  return store;
};

test('shows the latest known levels of the battery and the signal', async () => {
  const store = await openHome();
  mount(<TouchDeviceCard deviceId="door1" />, { store });
  const datum = (d?: number, leak: 0 | 1 = 0) => ({ ts: 1, d, leak }) as SensorDatum;
  const cases: [last: SensorDatum, told: SensorDatum, rssi: number, ...labels: string[]][] = [
    [datum(2.66), datum(2.42), -60, '電池残量：十分にあります', 'センサーの電波強度：とても良い'],
    [datum(3, 1), datum(2.65), -65, '電池残量：少し減っています', 'センサーの電波強度：良い'],
    [datum(0), datum(2.42), -100, '電池残量：かなり減っています', 'センサーの電波強度：とても弱い'],
    [datum(3, 1), datum(3, 1), -101, '電池残量', 'センサーの電波強度'],
  ];
  for (const [battery, reported, rssi, ...labels] of cases) {
    act(() => {
      store.dispatch(
        core.actions.data.saveData([
          { id: 'door1', lastData: { battery, rssi: datum(rssi) }, hwData: { battery: reported } },
        ]),
      );
    });
    for (const name of labels) expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  }
});

test('calls `onPress` for a press on the name, not for one on the other buttons', async () => {
  const push = jest.spyOn(NavigationService, 'push').mockReturnValue(true);
  const onPress = jest.fn();
  const store = await openHome();
  mount(<TouchDeviceCard editable uiDebug deviceId="door1" onPress={onPress} />, { store });
  fireEvent.press(screen.getByRole('button', { name: '玄関 設定' }));
  expect(push.mock.calls).toEqual([['EditDeviceSetting', { deviceId: 'door1', model: 'touch' }]]);
  fireEvent.press(screen.getByRole('button', { name: 'センサーの電波強度' }));
  expect(await screen.findByText(/オルヴェルハブ.*7m/)).toBeOnTheScreen();
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('玄関'));
  expect(onPress.mock.calls).toEqual([[]]);
});

test('names no hub in the help for a sensor without a hub', async () => {
  const store = await openHome();
  mount(<TouchDeviceCard deviceId="touch3" />, { store });
  fireEvent.press(screen.getByRole('button', { name: /^センサーの電波強度/ }));
  expect(await screen.findByText(/^※オルヴェルセンサーは.*7m/)).toBeOnTheScreen();
});
