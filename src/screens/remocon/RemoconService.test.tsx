import { fireEvent, screen } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { t } from '@/translations';
import { mount } from '@/view/testing/mount';

import { RemoconService } from './RemoconService';

const member = withCloud();

test('shows an error if the controllers can’t be loaded, and the controllers after a retry', async () => {
  const store = await member.signIn('hanako');
  const account = { email: 'hanako@mail.corvane.example', password: 'hanako' };
  await store.dispatch(domain.actions.auth.ratocSignIn.request(account));
  member.cloud.answer({ api: 'remote', path: '/identity', status: 503 });
  mount(<RemoconService />, { store });
  await screen.findByText(t('The latest information could not be loaded.'));

  member.cloud.recover();
  fireEvent.press(screen.getByRole('button', { name: t('Retry') }));
  await screen.findByRole('button', { name: '寝室 照明' });
  expect(screen.queryByText(t('The latest information could not be loaded.'))).toBeNull();
});
