import { screen } from '@testing-library/react-native';

import { GiftCard } from '@/screens/common/reward/GiftCard';
import { HubOptions } from '@/screens/device/details/HubOptions';
import { PaypayPointCard } from '@/screens/point/PaypayPointCard';
import { saveSelectedSiteId } from '@/store/core/site/actions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

const member = withCloud();
const ignore = () => {};

const hub = { id: 'hub1', siteId: 'homea', name: '', model: 'orvel' };

test.each([
  { does: 'resets no hub', card: <HubOptions device={hub} remove={ignore} />, name: /^初期化/ },
  {
    does: 'sends none to another Wi-Fi',
    card: <HubOptions device={hub} remove={ignore} />,
    name: /^再設定/,
  },
  {
    does: 'opens no gift cards',
    card: <PaypayPointCard item={{ point: { name: 'ギフト' } }} />,
    name: /詳細/,
  },
  {
    does: 'charges none',
    card: <GiftCard item={{ id: 'gift1', amount: 1000 }} />,
    name: /チャージ/,
  },
])('a member with read-only access $does', async ({ card, name }) => {
  const store = await member.signIn('hanako');
  const open = (home: string) => {
    store.dispatch(saveSelectedSiteId(home));
    const { unmount } = mount(card, { store });
    const buttons = screen.queryAllByRole('button', { name, disabled: false });
    unmount();
    return buttons.length;
  };
  expect([open('homea'), open('homec')]).toEqual([1, 0]);
});
