import { act, fireEvent, screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { touchInstaller } from '@/platform/bluetooth/reader';
import { mount } from '@/view/testing/mount';

import { TouchReader } from './TouchReader';

test('ignores the values of a sensor that was disconnected', async () => {
  bluetooth.clear();
  bluetooth.place('meter', 'a4c138396ab9');
  const monitor = jest.spyOn(touchInstaller, 'monitorAccelerometer');
  mount(<TouchReader />);
  fireEvent.press(await screen.findByText('Scan & Connect'));
  const disconnect = await screen.findByText('Disconnect');
  fireEvent.press(screen.getByText('Monitor Accelerometer'));
  const [, listener] = monitor.mock.calls[0]!;
  const tell = (x: number) => act(async () => listener({ x, y: 0, z: 0 }));
  await tell(7);
  expect(screen.getByText('{"x":7,"y":0,"z":0}')).toBeOnTheScreen();

  // This value arrives after the press.
  fireEvent.press(disconnect);
  await tell(8);
  expect(await screen.findByText('Scan & Connect')).toBeOnTheScreen();
  expect(screen.queryByText(/"x"/)).toBeNull();
});
