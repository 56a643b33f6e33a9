import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EditName } from './EditName';

const member = withCloud();
const { dialogProps } = domain.selectors.uiScreen.dialog;

test('tells the member that another phone has deleted the renamed device, and then closes the page', async () => {
  const store = await member.signIn('hanako');
  const siteId = 'homea';
  const getDevice = () => core.selectors.device.getDevice(store.getState(), { deviceId: 'door1' });
  await store.dispatch(awaited(core.actions.device.fetchDevices.request(siteId)));
  const rename = (name: string) =>
    store.dispatch(core.actions.device.updateDevice.request({ id: 'door1', siteId, name }));
  const back = jest.spyOn(NavigationService, 'back').mockReturnValue();
  const page = <EditName label="名前" name="玄関" onUpdatePress={rename} />;
  const { navigation } = mount(page, { store });
  delete member.cloud.store.devices.door1;
  fireEvent.changeText(screen.getByLabelText('名前'), '勝手口');
  fireEvent.press(screen.getByText('更新する'));
  await waitFor(() => expect(dialogProps(store.getState()).title).toBe('変更できませんでした'));
  expect(getDevice().id).toBe('door1');
  expect(back).not.toHaveBeenCalled();

  store.dispatch(domain.actions.uiScreen.dialog.cancel(undefined));
  await until(() => !getDevice().id);
  expect(back.mock.calls).toEqual([[navigation.getCurrentRoute()!.key]]);
});
