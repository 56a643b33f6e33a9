import { fireEvent, screen } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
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
