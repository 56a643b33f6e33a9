import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { awaited } from '@/store/runtime/requestActions';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EditDeviceSetting } from './EditDeviceSetting';

const member = withCloud();

const FAILED = '最新の情報を読み込めませんでした。';

afterEach(() => jest.restoreAllMocks());

test('closes the page of a deleted sensor only after the member has returned to it', async () => {
  const back = jest.spyOn(NavigationService, 'back').mockImplementation();
  const store = await member.signIn('hanako');
  store.dispatch(core.actions.device.fetchDevices.request('homea'));
  const isKnown = () => !!core.selectors.device.getDeviceMap(store.getState()).door1;
  await until(isKnown);
  const params = { deviceId: 'door1', model: 'touch' };
  const { leave, comeBack } = mount(EditDeviceSetting, { store, params });
  fireEvent.press(screen.getByRole('button', { name: /削除する/ }));
  const respond = member.cloud.answer({ method: 'DELETE', path: /door1$/, isHeld: true });
  fireEvent.press(screen.getByTestId('dialog_confirm_button'));
  await leave();
  respond();
  await until(() => !isKnown());
  expect(back).not.toHaveBeenCalled();
  await comeBack();
  expect(back).toHaveBeenCalledTimes(1);
});

test('closes the page of a sensor that another phone has deleted, and no other page', async () => {
  const back = jest.spyOn(NavigationService, 'back').mockImplementation();
  const store = await member.signIn('hanako');
  const read = () => store.dispatch(awaited(core.actions.device.fetchDevices.request('homea')));
  await read();
  const params = { deviceId: 'door1', model: 'touch' };
  const { navigation } = mount(EditDeviceSetting, { store, params });
  const { key } = navigation.getCurrentRoute()!;
  await act(read);
  expect(back).not.toHaveBeenCalled();
  delete member.cloud.store.devices.door1;
  await act(read);
  expect(back.mock.calls).toEqual([[key]]);
});

test("shows a retry button when a hub's firmware version could not be loaded", async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(core.actions.device.fetchDevices.request('homea')));
  member.cloud.answer({ path: /firmware/, status: 503 });
  mount(EditDeviceSetting, { store, params: { deviceId: 'hub1', model: 'orvel' } });
  const retry = await screen.findByRole('button', { name: 'もう一度試す' });
  member.cloud.recover();
  fireEvent.press(retry);
  // The error stays until there is a response.
  screen.getByText(FAILED);
  await screen.findByText(/^※/);
  await waitFor(() => expect(!!screen.queryByText(FAILED)).toBe(false));
});
