import { fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { WifiSetting } from './WifiSetting';

const member = withCloud();

test.each([
  ['sakura-wifi', true],
  ['Sakura, 2F', false],
])('for the network %j, the setting can be sent: %p', async (ssid, canJoin) => {
  const store = await member.signIn('hanako');
  mount((props) => <WifiSetting {...props} />, { store, params: { model: 'orvel', ssid } });
  expect(screen.queryAllByText(/カンマ/)).toHaveLength(canJoin ? 0 : 1);
  fireEvent.changeText(screen.getByLabelText('Wi-Fiのパスワード'), 'sakura-2026');
  const { disabled } = screen.getByRole('button', { name: 'Wi-Fi設定' }).props.accessibilityState;
  expect(disabled).toBe(!canJoin);
});
