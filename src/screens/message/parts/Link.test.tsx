import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { linkOpener } from '@/platform/linking';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { Link } from './Link';

const member = withCloud();
const open = jest.spyOn(linkOpener, 'open').mockImplementation(async () => {});
beforeEach(() => open.mockClear());

const url = 'https://tips.test/winter';
const EARNED = /^5ポイント.*獲得/;

/** Renders the link of a message that gives five points, and presses it. */
const tap = async () => {
  const store = await member.signIn('hanako');
  mount(<Link messageItem={{ id: 'm3' }} links={[{ url, label: 'くわしく読む' }]} />, { store });
  fireEvent.press(screen.getByRole('link'));
};

test('shows points that arrive soon before it opens the page', async () => {
  await tap();
  await screen.findByText(EARNED);
  expect(open).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: '確認' }));
  await waitFor(() => expect(open).toHaveBeenCalledWith(url));
});

test('opens the page after two seconds at the latest, and then shows the points', async () => {
  member.cloud.answer({ path: /feedback$/, delay: 4000 });
  await tap();
  await waitFor(() => expect(open).toHaveBeenCalledWith(url));
  expect(screen.queryByText(EARNED)).toBeNull();
  await screen.findByText(EARNED);
  fireEvent.press(screen.getByRole('button', { name: '確認' }));
  expect(open).toHaveBeenCalledTimes(1);
});
