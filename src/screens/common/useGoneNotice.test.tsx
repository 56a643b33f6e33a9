import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EditName } from './EditName';

const member = withCloud();
const { dialogProps } = domain.selectors.uiScreen.dialog;

test('whoever renames what another phone has removed reads that first, and then it goes', async () => {
  const store = await member.signIn('hanako');
  const siteId = 'homea';
  const getDevice = () => core.selectors.device.getDevice(store.getState(), { deviceId: 'door1' });
  await store.dispatch(awaited(core.actions.device.fetchDevices.request(siteId)));
  const rename = (name: string) =>
    store.dispatch(core.actions.device.updateDevice.request({ id: 'door1', siteId, name }));
  mount(<EditName label="名前" name="玄関" onUpdatePress={rename} />, { store });
  delete member.cloud.store.devices.door1;
  fireEvent.changeText(screen.getByLabelText('名前'), '勝手口');
  fireEvent.press(screen.getByText('更新する'));
  await waitFor(() => expect(dialogProps(store.getState()).title).toBe('変更できませんでした'));
  expect(getDevice().id).toBe('door1');

  store.dispatch(domain.actions.uiScreen.dialog.cancel(undefined));
  await until(() => !getDevice().id);
});
