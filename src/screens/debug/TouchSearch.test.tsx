import { act, fireEvent, screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { permissions } from '@/platform/permissions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { TouchSearch } from './TouchSearch';

const member = withCloud();
// Shortens the scans.
jest.mock('@/config/constants', () => {
  const constants = jest.requireActual<typeof import('@/config/constants')>('@/config/constants');
  const times = { FIRST: 0.3, SECOND: 1, RETRY: 6, CO2: { RETRY: 3 } };
  Object.assign(constants.APP_CONSTANT.DEVICE.SCAN_TIME, times);
  return constants;
});

beforeEach(() => {
  bluetooth.clear();
  bluetooth.log.length = 0;
});

const getScans = () => bluetooth.log.filter(({ did }) => did === 'scan').length;
const putAwayAndBack = () => {
  lumadexLevers.appState.set('background');
  lumadexLevers.appState.set('active');
};

test('starts one search per press, even if the system asks for a permission in between', async () => {
  bluetooth.place('touch', 'a4c1385e0f03');
  const check = jest.spyOn(permissions, 'check').mockResolvedValueOnce('denied');
  jest.spyOn(permissions, 'request').mockImplementationOnce(async () => {
    act(putAwayAndBack);
    return 'granted';
  });
  mount(() => <TouchSearch />, { store: await member.signIn('hanako') });
  const button = await screen.findByText('センサーの確認');
  act(putAwayAndBack);
  expect(check).not.toHaveBeenCalled();

  fireEvent.press(button);
  await screen.findByRole('checkbox', { checked: true });
  expect(getScans()).toBe(1);

  // The result stays until the tester leaves, and no search starts by itself.
  await act(async () => putAwayAndBack());
  expect(getScans()).toBe(1);
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent('玄関');
});
