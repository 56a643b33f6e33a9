import { act, fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { ShareSiteSetting } from './ShareSiteSetting';

const member = withCloud();

test('shows a new member after a retry, or at the next visit, if reloading the list has failed', async () => {
  const store = await member.signIn('hanako');
  const { unmount } = mount((props) => <ShareSiteSetting {...props} />, { store });
  const press = async (name: string) => {
    const button = await screen.findByRole('button', { name });
    await act(async () => fireEvent.press(button));
  };
  const invite = async (address: string) => {
    fireEvent.changeText(screen.getByLabelText('メールアドレス'), address);
    await press('追加する');
    await press('送信する');
    await press('確認');
  };
  const lost = { method: 'GET', path: /\/members$/, status: 500 };
  await invite('aki@mail.example');
  await screen.findByText('aki@mail.example');

  member.cloud.answer({ ...lost, times: 1 });
  await invite('natsu@mail.example');
  expect(screen.queryByText('natsu@mail.example')).toBeNull();
  await press('もう一度試す');
  await screen.findByText('natsu@mail.example');

  member.cloud.answer({ ...lost, times: 1 });
  await invite('fuyu@mail.example');
  unmount();
  mount((props) => <ShareSiteSetting {...props} />, { store });
  await screen.findByText('fuyu@mail.example');
});
