import { screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { until } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SensorMagnetic } from './SensorMagnetic';

const open = (macAddress: string) => {
  const device = { id: '1', siteId: 'home', model: 'touch', name: '玄関', macAddress };
  mount((props) => <SensorMagnetic {...props} />, { params: { device } });
};

test('announces changes of the magnet to screen readers, but not its first state', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility);
  // The door of a simulated sensor opens and closes with the clock.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  open('a4c1385e2a3f');
  await screen.findByText('[閉じています]');
  expect(say).not.toHaveBeenCalled();
  clock.mockReturnValue(4000);
  await waitFor(() => expect(say.mock.calls).toEqual([['開いています']]));
  clock.mockRestore();
});

test('shows a dialog when Bluetooth is switched off during the check', async () => {
  open('a4c1385e');
  await until(() => bluetooth.log.at(-1)?.did === 'scan');
  bluetooth.adapter.state = 'PoweredOff';
  await screen.findByText('Bluetoothがオフです');
});
