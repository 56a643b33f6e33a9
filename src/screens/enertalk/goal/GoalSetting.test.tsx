import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { GoalSetting } from './GoalSetting';

const member = withCloud();

test('past months that could not be had can be asked for again', async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(domain.actions.externalService.external.fetchExternals.request()));
  member.cloud.answer({ path: /usages/, status: 503 });
  mount((props) => <GoalSetting {...props} />, { store, params: { siteId: 'meterhanako' } });
  const retry = await screen.findByRole('button', { name: 'もう一度試す' });
  member.cloud.recover();
  fireEvent.press(retry);
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull());
  await waitFor(() => expect(screen.getAllByText(/kWh/).length).toBeGreaterThan(1));
});
