import { fireEvent, screen } from '@testing-library/react-native';

import type { RouteParams } from '@/platform/navigation/routes';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { ServiceList } from './ServiceList';

const member = withCloud();

test('loads the services on a retry after a failure', async () => {
  const store = await member.signIn('hanako');
  member.cloud.answer({ path: '/rule/templates', status: 500, times: 1 });
  mount<RouteParams['ServiceList']>((props) => <ServiceList {...props} />, {
    store,
    params: { category: { id: 'rule' }, model: 'touch' },
  });
  fireEvent.press(await screen.findByRole('button', { name: 'もう一度試す' }));
  await screen.findByText('かんたん防犯');
});
