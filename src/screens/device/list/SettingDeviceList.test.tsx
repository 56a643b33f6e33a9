import { fireEvent, screen } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SettingDeviceList } from './SettingDeviceList';

const member = withCloud();

test('the devices of another home that could not be had can be asked for again', async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ path: '/sites/homed/devices', status: 500, times: 1 });
  store.dispatch(core.actions.site.saveSelectedSiteId('homed'));
  mount(SettingDeviceList, { store });
  fireEvent.press(await screen.findByRole('button', { name: 'もう一度試す' }));
  await screen.findByText('勝手口');
});
