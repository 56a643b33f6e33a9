import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { linkOpener } from '@/platform/linking';
import { withCloud } from '@/store/testing/signedIn';
import { stopTimers, untilWithoutTimers } from '@/store/testing/stopTimers';
import { mount } from '@/view/testing/mount';

import { Link } from './Link';

const member = withCloud();
const open = jest.spyOn(linkOpener, 'open').mockImplementation(async () => {});
beforeEach(() => open.mockClear());
afterEach(() => jest.useRealTimers());

const url = 'https://tips.test/winter';
const EARNED = /^5ポイント.*獲得/;

/** Renders the link of a message that gives five points. */
const start = async () => {
  const store = await member.signIn('hanako');
  mount(<Link messageItem={{ id: 'm3' }} links={[{ url, label: 'くわしく読む' }]} />, { store });
};
const tap = () => fireEvent.press(screen.getByRole('link'));

test('shows points that arrive soon before it opens the page', async () => {
  await start();
  stopTimers();
  tap();
  await untilWithoutTimers(() => screen.queryByText(EARNED));
  jest.useRealTimers();
  expect(open).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: '確認' }));
  await waitFor(() => expect(open).toHaveBeenCalledWith(url));
});

test('opens the page after two seconds at the latest, and then shows the points', async () => {
  const respond = member.cloud.answer({ path: /feedback$/, isHeld: true });
  await start();
  tap();
  await waitFor(() => expect(open).toHaveBeenCalledWith(url));
  expect(screen.queryByText(EARNED)).toBeNull();
  respond();
  await screen.findByText(EARNED);
  fireEvent.press(screen.getByRole('button', { name: '確認' }));
  expect(open).toHaveBeenCalledTimes(1);
});
