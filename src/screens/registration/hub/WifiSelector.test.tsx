import { screen } from '@testing-library/react-native';

import { orvelInstaller } from '@/platform/bluetooth/orvelInstaller';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { WifiSelector } from './WifiSelector';

jest.mock('@/platform/bluetooth/withConnection', () => ({
  withConnection: (_: string, speak: (link: object) => unknown) => speak({}),
}));

const member = withCloud();

test('leaves out networks with a hidden name', async () => {
  const toNetwork = (ssid: string) => ({ ssid, rssi: -60 }) as never;
  jest
    .spyOn(orvelInstaller, 'readApList')
    .mockResolvedValue([toNetwork(''), toNetwork('sakura-wifi')]);
  const store = await member.signIn('hanako');
  mount((props) => <WifiSelector {...props} />, {
    store,
    params: { model: 'orvel', device: { id: 'hub' } as never },
  });
  await screen.findByRole('button', { name: 'sakura-wifi' });
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
