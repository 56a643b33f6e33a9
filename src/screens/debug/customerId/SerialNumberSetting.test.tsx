import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/platform/navigation';
import type { RouteParams } from '@/platform/navigation/routes';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SerialNumberSetting } from './SerialNumberSetting';

const member = withCloud();
afterEach(() => jest.restoreAllMocks());

test('shows the result for an id that was read, even if the member has switched to typing', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);
  const store = await member.signIn('hanako');
  const goBack = jest.fn();
  mount<RouteParams['SerialNumberSetting']>(
    ({ navigation, route }) => (
      <SerialNumberSetting navigation={{ ...navigation, goBack }} route={route} />
    ),
    { store },
  );
  const change = (way: string) => fireEvent.press(screen.getByText(way));
  const registration = { path: /initial.sites$/ };
  const readAndType = async (code: string) => {
    const isRequested = () => member.cloud.requests(registration).length > 0;
    member.cloud.clearRequests();
    const respond = member.cloud.answer({ ...registration, isHeld: true });
    await waitFor(async () => {
      await act(async () => lumadexLevers.camera.read(code));
      expect(isRequested()).toBe(true);
    });
    change('お客さまIDの手入力登録');
    respond();
  };
  await readAndType('later0001');
  expect(await screen.findByText('契約開始日前のためログインできません。')).toBeOnTheScreen();
  change('お客さまIDの読み取り');
  await readAndType('home0001');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('PrivacyTerms', {}));
});
