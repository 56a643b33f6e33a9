import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SonyMflDetail } from './SonyMflDetail';
import { TotalRealtimeCard } from './TotalRealtimeCard';

const member = withCloud();

test('disables all controls for a member with read-only access', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(core.actions.site.saveSelectedSiteId('homec'));
  const params = { item: { deviceId: 'lightliving', name: '居間の照明' } };
  mount((props) => <SonyMflDetail {...props} />, { store, params });
  for (const [tab, ...buttons] of [
    ['照明', '照明をつける', '照明を消す', '常夜灯'],
    ['エアコン', '運転する', '停止する', '風量の切替', '設定温度を1℃上げます。'],
    ['スピーカー', 'スピーカーの接続を始める'],
  ]) {
    fireEvent.press(await screen.findByRole('tab', { name: tab }));
    for (const name of buttons) expect(screen.getByRole('button', { name })).toBeDisabled();
    for (const slider of screen.queryAllByRole('slider')) expect(slider).toBeDisabled();
  }
});

test('shows a dash as the current power of a home without a linked meter', async () => {
  mount(<TotalRealtimeCard />, { store: await member.signIn('hanako') });
  screen.getByText('ー');
});

test("requests the current power with the meter's new key after another phone has renewed it", async () => {
  const store = await member.signIn('hanako');
  const { getHeaders, getMeterId } = domain.selectors.externalService.enertalk;
  const { fetchExternals } = domain.actions.externalService.external;
  store.dispatch(domain.actions.service.service.fetchServices.request());
  store.dispatch(fetchExternals.request());
  await until(() => getMeterId(store.getState()) && getHeaders(store.getState()).authKey);
  mount(<TotalRealtimeCard />, { store });
  const getLastKey = () => member.cloud.requests({ path: /realtime$/ }).at(-1)?.headers.authkey;
  await waitFor(() => expect(getLastKey()).toBe(getHeaders(store.getState()).authKey));

  member.cloud.store.links.linkenertalkhomea!.authKey = 'renewed';
  store.dispatch(fetchExternals.request());
  await waitFor(() => expect(getLastKey()).toBe('renewed'), { timeout: 3000 });
});
