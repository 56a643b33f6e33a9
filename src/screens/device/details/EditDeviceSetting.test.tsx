import { fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EditDeviceSetting } from './EditDeviceSetting';

const member = withCloud();

test('a sensor that goes while the member reads something else closes nothing of that', async () => {
  const back = jest.spyOn(NavigationService, 'back').mockImplementation();
  const store = await member.signIn('hanako');
  store.dispatch(core.actions.device.fetchDevices.request('homea'));
  const isKnown = () => !!core.selectors.device.getDeviceMap(store.getState()).door1;
  await until(isKnown);
  const params = { deviceId: 'door1', model: 'touch' };
  const { leave, comeBack } = mount(EditDeviceSetting, { store, params });
  fireEvent.press(screen.getByRole('button', { name: /削除する/ }));
  member.cloud.answer({ method: 'DELETE', path: /door1$/, delay: 300 });
  fireEvent.press(screen.getByTestId('dialog_confirm_button'));
  await leave();
  await until(() => !isKnown());
  expect(back).not.toHaveBeenCalled();
  await comeBack();
  expect(back).toHaveBeenCalledTimes(1);
});
