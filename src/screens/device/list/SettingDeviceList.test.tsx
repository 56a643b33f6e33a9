import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';
import { RefreshScrollView } from '@/view/components/RefreshScrollView';
import { mount } from '@/view/testing/mount';

import { SettingDeviceList } from './SettingDeviceList';

const member = withCloud();

test('shows a retry button when the devices of another home could not be loaded', async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ path: '/sites/homed/devices', status: 500, times: 1 });
  store.dispatch(core.actions.site.saveSelectedSiteId('homed'));
  mount(SettingDeviceList, { store });
  fireEvent.press(await screen.findByRole('button', { name: 'もう一度試す' }));
  await screen.findByText('勝手口');
});

test('loads a link that was added on another phone after a pull to refresh', async () => {
  const store = await member.signIn('hanako');
  const { links } = member.cloud.store;
  const [id, link] = Object.entries(links).find(([, one]) => one.serviceId === 'enertalk')!;
  delete links[id];
  mount(SettingDeviceList, { store });
  await screen.findByText('オルヴェルハブ1');
  links[id] = link;
  await act(async () => screen.UNSAFE_getByType(RefreshScrollView).props.onRefresh());
  await screen.findByText('エネトーク');
});

test('loads the battery levels once a day, with a retry button after a failure', async () => {
  const store = await member.signIn('hanako');
  await until(() => core.selectors.device.getTouchList(store.getState()).length > 0);
  const path = '/sites/homea/datas';
  member.cloud.answer({ path, status: 500, times: 1 });
  const { unmount } = mount(SettingDeviceList, { store });
  fireEvent.press(await screen.findByRole('button', { name: 'もう一度試す' }));
  await waitFor(() => screen.getAllByRole('button', { name: /^電池残量：/ }));
  unmount();

  member.cloud.clearRequests();
  mount(SettingDeviceList, { store });
  await waitFor(() => screen.getAllByRole('button', { name: /^電池残量：/ }));
  expect(member.cloud.requests({ path })).toEqual([]);
});
