import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { permissionChecks } from '@/platform/permissions/checks';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { toFullProfile } from '../FullProfile';
import { UserSetting_orvel3 } from './UserSetting_orvel3';
import { UserSettingFacilities } from './UserSettingFacilities';

const member = withCloud();
const { getSelectedSite } = core.selectors.site;

const HOME = { path: '/sites/homea', method: 'PUT' };
const LOOK_UP = { path: '/addresses' };
const name = () => screen.getByLabelText('ニックネーム');
const code = (part: 1 | 2) => screen.getByLabelText(`郵便番号 ${part}`);
const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));

/** The one-step profile of the member's home. */
const start = async () => {
  const store = await member.signIn('hanako');
  const view = mount(
    (props) => <UserSetting_orvel3 {...props} selectedSite={getSelectedSite(store.getState())} />,
    { store },
  );
  return {
    ...view,
    store,
    /** As on a phone, where what waits for the return goes on before the screen is drawn anew. */
    comeBack: async () => {
      view.navigation.goBack();
      await new Promise((resolve) => setTimeout(resolve, 100));
    },
    home: member.cloud.store.sites.homea!,
  };
};

/** The answers in this file are slow ones. */
const untilAnswered = () => act(() => new Promise((resolve) => setTimeout(resolve, 600)));

const typeCode = (text: string) => {
  fireEvent.changeText(code(1), text.slice(0, 3));
  fireEvent.changeText(code(2), text.slice(3));
};

test('a place belongs to the code and to the visit for which it was asked', async () => {
  const { leave, comeBack, home } = await start();
  const { zipcode, city } = home.attribute!.address!;
  member.cloud.answer({ ...LOOK_UP, delay: 300 });
  typeCode('2310023');
  press('確認');
  fireEvent.changeText(code(2), '002');
  await waitFor(() => expect(member.cloud.requests(LOOK_UP)).not.toHaveLength(0));
  await untilAnswered();
  expect(screen.queryByText(/横浜/)).toBeNull();

  fireEvent.changeText(code(2), '0023');
  press('確認');
  await leave();
  await untilAnswered();
  await comeBack();
  await waitFor(() => expect(code(1).props.value + code(2).props.value).toBe(zipcode));
  expect(screen.getByText(new RegExp(city!))).toBeVisible();
});

test('a phone reads out the place that was looked up, and not the stored one', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility);
  await start();
  expect(say).not.toHaveBeenCalled();
  typeCode('2310023');
  press('確認');
  const place = await screen.findByText(/横浜/);
  expect(say.mock.calls).toEqual([[place.props.children]]);
});

const UNKNOWN = '郵便番号が見つかりません';
test.each([
  ['nobody knows the code', {}, UNKNOWN],
  ['the answer is empty', { text: '' }, UNKNOWN],
  ['the code is refused', { status: 400 }, UNKNOWN],
  ['the code has no record', { status: 404 }, UNKNOWN],
  ['the server fails', { status: 500 }, 'エラー'],
  ["a station's Wi-Fi answers", { text: '<html></html>' }, 'エラー'],
])('a postal code is called unknown only when it is: %s', async (_, answer, title) => {
  await start();
  member.cloud.answer({ ...LOOK_UP, ...answer });
  typeCode('9999999');
  press('確認');
  await screen.findByText(title);
});

test('a choice of places goes with the code that it is about', async () => {
  const { leave, comeBack, home } = await start();
  typeCode('3300845');
  press('確認');
  await screen.findByText(/^当てはまる住所を/);
  await leave();
  await comeBack();
  await waitFor(() =>
    expect(code(1).props.value).toBe(home.attribute!.address!.zipcode!.slice(0, 3)),
  );
  expect(screen.queryByText(/^当てはまる住所を/)).toBeNull();
});

test('whoever leaves while the profile is saved finds what is stored by then, and reads nothing', async () => {
  const { leave, comeBack, home, store } = await start();
  member.cloud.answer({ ...HOME, delay: 300 });
  fireEvent.changeText(name(), '別荘');
  press('更新する');
  await waitFor(() => expect(member.cloud.requests(HOME)).not.toHaveLength(0));
  await leave();
  await untilAnswered();
  expect(home.name).toBe('別荘');
  home.name = 'うみの家';
  store.dispatch(core.actions.site.fetchSites.request());
  await waitFor(() => expect(getSelectedSite(store.getState()).name).toBe('うみの家'));
  await comeBack();
  await waitFor(() => expect(name().props.value).toBe('うみの家'));
  expect(screen.queryByText('プロフィールの更新')).toBeNull();
});

test('whoever leaves while the saving fails finds what was typed, and reads that it is not saved', async () => {
  const { leave, comeBack } = await start();
  member.cloud.answer({ ...HOME, delay: 300, status: 500 });
  fireEvent.changeText(name(), '別荘');
  press('更新する');
  await waitFor(() => expect(member.cloud.requests(HOME)).not.toHaveLength(0));
  await leave();
  await untilAnswered();
  await comeBack();
  await screen.findByText(/エラーが発生しました/);
  expect(name().props.value).toBe('別荘');

  // They have read it now: the next visit begins with what is stored.
  await leave();
  await comeBack();
  expect(name().props.value).not.toBe('別荘');
  expect(screen.queryByText(/エラーが発生しました/)).toBeNull();
});

test('whoever changes the profile of a home that was removed elsewhere reads so', async () => {
  const { store } = await start();
  delete member.cloud.store.sites.homea;
  fireEvent.changeText(name(), '別荘');
  press('更新する');
  const { dialogProps } = domain.selectors.uiScreen.dialog;
  await waitFor(() => expect(dialogProps(store.getState()).title).toBe('変更できませんでした'));
  expect(screen.queryByText(/^エラーが発生しました/)).toBeNull();
});

test("the second step of a profile closes when its home isn't the member's any more", async () => {
  const back = jest.spyOn(NavigationService, 'back').mockReturnValue();
  const store = await member.signIn('hanako');
  mount(UserSettingFacilities, { store, params: toFullProfile(store.getState()) });
  expect(back).not.toHaveBeenCalled();
  delete member.cloud.store.sites.homea;
  store.dispatch(core.actions.site.fetchSites.request());
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
  back.mockRestore();
});

test('a refused camera is told of', async () => {
  jest
    .spyOn(permissionChecks, 'checkCameraAndStoragePermission')
    .mockResolvedValue({ isGranted: false } as never);
  await start();
  press('プロフィール写真');
  fireEvent.press(await screen.findByText('写真を撮る'));
  await screen.findByText('カメラを使えません');
});
