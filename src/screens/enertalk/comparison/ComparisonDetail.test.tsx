import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { returnAfterAnHour, wakeAt } from '@/store/testing/returnToForeground';
import { until, withCloud } from '@/store/testing/signedIn';
import { dateTime } from '@/translations';
import { mount } from '@/view/testing/mount';

import { ComparisonDetail } from './ComparisonDetail';

const member = withCloud();

afterEach(() => {
  jest.useRealTimers();
  lumadexLevers.appState.set();
});

/** Signs in, and loads the home's link and its meter. */
const signIn = async () => {
  const store = await member.signIn('hanako');
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  store.dispatch(domain.actions.service.service.fetchServices.request());
  await until(() => domain.selectors.externalService.enertalk.getMeterId(store.getState()));
  await until(() => domain.selectors.externalService.enertalk.getHeaders(store.getState()).authKey);
  return store;
};

test('shows a month that could not be loaded as missing, not as 0 yen', async () => {
  const store = await signIn();
  member.cloud.answer({ path: /billing$/, status: 500 });
  const respond = member.cloud.answer({ path: /categories$/, isHeld: true });
  mount((props) => <ComparisonDetail {...props} />, { store });
  await waitFor(() => expect(member.cloud.requests({ path: /billing$/ })).not.toEqual([]));
  await act(member.untilHandled);
  expect(screen.queryByText('データなし')).toBeNull();
  respond();
  await screen.findByText('最新の情報を読み込めませんでした。');
  // Only the month's own figure is missing.
  expect(screen.getAllByText('データなし')).toHaveLength(1);
  expect(screen.queryByText('0.0')).toBeNull();
});

test('follows the current month when the next one begins, but keeps a month that was chosen', async () => {
  const store = await signIn();
  const now = new Date();
  const toMonth = (months: number) => new Date(now.getFullYear(), now.getMonth() + months, 2, 7);
  const expectMonth = (months: number) =>
    screen.getByText(dateTime(toMonth(months)).format('YYYY-MM'));
  mount((props) => <ComparisonDetail {...props} />, { store });
  act(() => wakeAt(toMonth(1)));
  expectMonth(1);
  const back = screen.getByRole('button', { name: '前月' });
  await waitFor(() => expect(back).toBeEnabled());
  fireEvent.press(back);
  act(() => wakeAt(toMonth(2)));
  expectMonth(0);
});

test('keeps the figures visible while the month reloads after an hour in the background', async () => {
  const store = await signIn();
  mount((props) => <ComparisonDetail {...props} />, { store });
  const getUnknown = () => screen.queryAllByText('-').length;
  await waitFor(() => expect(getUnknown()).toBe(0));
  member.cloud.clearRequests();
  act(returnAfterAnHour);
  expect(getUnknown()).toBe(0);
  await waitFor(() => expect(member.cloud.requests({ path: /billing$/ })).not.toEqual([]));
  expect(getUnknown()).toBe(0);
});
