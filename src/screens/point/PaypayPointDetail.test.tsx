import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { PaypayPointDetail } from './PaypayPointDetail';

const member = withCloud();

test("shows dashes if the points can't be loaded, and the points after a retry", async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ path: /points/, status: 500 });
  mount((props) => <PaypayPointDetail {...props} />, { store });
  const retry = await screen.findByRole('button', { name: 'もう一度試す' });
  expect(screen.getByText('－ pt')).toBeVisible();
  expect(screen.getByText('あと － pt')).toBeVisible();

  member.cloud.recover();
  fireEvent.press(retry);
  expect(await screen.findByText('364 pt')).toBeVisible();
  expect(screen.getByText('あと 36 pt')).toBeVisible();
  await waitFor(() => expect(screen.getAllByText(/LMDX-/)).toHaveLength(3));
});
