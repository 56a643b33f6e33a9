import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';

import { NavigationService } from '@/platform/navigation';

import { getRouteName, open, waitForFirstScreen, waitForRequests, withPhone } from './app';

declare const expo: { reloadAppAsync: () => Promise<void> };

const phone = withPhone();

const pressBackKey = async () => {
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await waitForRequests();
};

const setWidth = (width: number) => {
  const [window, display] = [Dimensions.get('window'), Dimensions.get('screen')];
  act(() => Dimensions.set({ window: { ...window, width }, screen: display }));
};

// An iPhone has no back key, and never renders a second root in the same run.
const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('still works after a change of the font size, signed in or not', async () => {
  await phone.start();
  expect(getRouteName()).toBe('Intro');
  await phone.remount();
  expect(getRouteName()).toBe('Intro');

  await phone.signIn('hanako');
  act(() => void NavigationService.navigate('AppLoader'));
  await waitForFirstScreen();
  for (let times = 0; times < 2; times += 1) {
    await phone.remount();
    expect(getRouteName()).toBe('Service');
    await act(async () => fireEvent.press(screen.getByText('玄関の防犯')));
    // Cards wait for a possible second tap before they open their screen.
    await waitFor(() => expect(getRouteName()).not.toBe('Service'));
    await waitForRequests();
    await pressBackKey();
    expect(getRouteName()).toBe('Service');
  }
});

onAndroid(
  'asks before the back key discards changes in the profile, unless a dialog is open',
  async () => {
    await phone.remount();
    await open('UserSetting', {});
    fireEvent.changeText(screen.getByLabelText(/^ニックネーム/), '別荘');
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'ヘルプ' })));
    await pressBackKey();
    screen.getByText('プロフィール設定について');
    expect(screen.queryByText('変更が保存されていません')).toBeNull();
    await act(async () => fireEvent.press(screen.getByTestId('dialog_close_button')));
    await pressBackKey();
    screen.getByText('変更が保存されていません');
    await act(async () => fireEvent.press(screen.getByTestId('dialog_confirm_button')));
    expect(getRouteName()).toBe('Service');
  },
);

onAndroid('reloads in a narrower window, for which the sizes of a run are too large', async () => {
  await phone.remount();
  const beginRun = jest.spyOn(expo, 'reloadAppAsync').mockResolvedValue();
  setWidth(Dimensions.get('window').width * 0.8);
  await waitFor(() => expect(beginRun).toHaveBeenCalledTimes(1));
});
