import { act, fireEvent, screen } from '@testing-library/react-native';

import { bluetooth } from '@/platform/bluetooth/index.web';
import { permissions } from '@/platform/permissions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { TouchSearch } from './TouchSearch';

const member = withCloud();
// Testers wait for seconds, tests needn't.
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

test('one press is enough, though the system asks for the permission in between', async () => {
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
  await screen.findByRole('checkbox', { checked: true }, { timeout: 3000 });
  expect(getScans()).toBe(1);

  // The answer stands until the tester goes, and nothing looks by itself.
  await act(async () => putAwayAndBack());
  expect(getScans()).toBe(1);
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent('玄関');
});
