import { act, fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { AllianceInfoCard } from './AllianceInfoCard';

const member = withCloud();

test('shows a retry button when an offer could not be loaded', async () => {
  const store = await member.signIn('hanako');
  const { id, name = '' } = member.cloud.store.coupons[0]!;
  member.cloud.answer({ path: /gifts/, status: 500, times: 1 });
  mount(<AllianceInfoCard giftId={id} />, { store });
  const retry = await screen.findByText('もう一度試す');
  await act(async () => fireEvent.press(retry));
  await screen.findByText(name);
  expect(screen.queryByText('もう一度試す')).toBeNull();
});
