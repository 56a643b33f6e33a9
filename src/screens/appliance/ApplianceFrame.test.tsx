import { fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { NoritzDetail } from './heaterDetails';

const member = withCloud();
const UNSTABLE = '通信が不安定です';
const getReadings = () => member.cloud.requests({ path: /proxy.noritz/ });

const open = async () => {
  const store = await member.signIn('hanako');
  mount((props) => <NoritzDetail {...props} />, { store, params: { item: { kind: 'bath' } } });
};

test('loads the missing link, and then the machine, when the member retries', async () => {
  member.cloud.answer({ path: /externals$/, status: 500 });
  await open();
  await screen.findByText(UNSTABLE);
  expect(getReadings()).toEqual([]);

  member.cloud.recover();
  fireEvent.press(screen.getByRole('button', { name: 'もう一度試す' }));
  await screen.findByText('41');
  expect(screen.queryByText(UNSTABLE)).toBeNull();
});

test('does not report an unstable connection while the link is still loading', async () => {
  const respond = member.cloud.answer({ path: /externals$/, isHeld: true });
  await open();
  await expect(screen.findByText(UNSTABLE, {}, { timeout: 900 })).rejects.toThrow();
  respond();
  await screen.findByText('41');
  expect(screen.queryByText(UNSTABLE)).toBeNull();
});
