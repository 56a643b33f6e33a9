import { screen } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { ComparisonDetail } from './ComparisonDetail';

const member = withCloud();

test('a month that has failed costs nobody 0 yen, and its average may come later', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  store.dispatch(domain.actions.service.service.fetchServices.request());
  await until(() => domain.selectors.externalService.enertalk.getMeterId(store.getState()));
  await until(() => domain.selectors.externalService.enertalk.getHeaders(store.getState()).authKey);
  member.cloud.answer({ path: /billing$/, status: 500 });
  member.cloud.answer({ path: /categories$/, delay: 300 });
  mount((props) => <ComparisonDetail {...props} />, { store });
  await screen.findByText('最新の情報を読み込めませんでした。');
  // Only the month's own figure is missing.
  expect(screen.getAllByText('データなし')).toHaveLength(1);
  expect(screen.queryByText('0.0')).toBeNull();
});
