import { screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { until } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SensorMagnetic } from './SensorMagnetic';

test('the check of a magnet says when Bluetooth goes off', async () => {
  const device = { id: '1', siteId: 'home', model: 'touch', name: '玄関', macAddress: 'a4c1385e' };
  mount((props) => <SensorMagnetic {...props} />, { params: { device } });
  await until(() => bluetooth.log.at(-1)?.did === 'scan');
  bluetooth.adapter.state = 'PoweredOff';
  await screen.findByText('Bluetoothがオフです');
});
