import { screen } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EarnedGiftCardList } from './EarnedGiftCardList';

const member = withCloud();

test('shows the newest gift card first, even if the server sends it last', async () => {
  const [newest, ...older] = member.cloud.store.gifts.homea!;
  member.cloud.store.gifts.homea = [...older, newest!];
  const store = await member.signIn('hanako');
  const { fetchPaypayGifts } = domain.actions.service.point.exchange.paypayGift;
  await store.dispatch(fetchPaypayGifts.request({ params: { 'sorts[0]': 'id' } }));
  mount(<EarnedGiftCardList header={null} />, { store });
  const numbers = screen.getAllByText(/LMDX-/).map(({ props }) => String(props.children));
  expect(numbers).toEqual([3, 2, 1].map((gift) => `LMDX-IFT${gift}-2026-0001`));
});
