import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { wakeAt } from '@/store/testing/returnToForeground';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { GoalSetting } from './GoalSetting';

const member = withCloud();

const FAILED = '最新の情報を読み込めませんでした。';

afterEach(() => jest.useRealTimers());

test('shows a retry button when past months could not be loaded', async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(domain.actions.externalService.external.fetchExternals.request()));
  member.cloud.answer({ path: /usages/, status: 503 });
  mount((props) => <GoalSetting {...props} />, { store, params: { siteId: 'meterhanako' } });
  const retry = await screen.findByRole('button', { name: 'もう一度試す' });
  member.cloud.recover();
  fireEvent.press(retry);
  // The error stays until there is a response.
  screen.getByText(FAILED);
  await waitFor(() => expect(!!screen.queryByText(FAILED)).toBe(false));
  await waitFor(() => expect(screen.getAllByText(/kWh/).length).toBeGreaterThan(1));
});

test('reloads the forecast and the similar households when the app returns in a new month', async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(domain.actions.externalService.external.fetchExternals.request()));
  store.dispatch(domain.actions.service.service.fetchServices.request());
  await until(() => domain.selectors.externalService.enertalk.getMeterId(store.getState()));
  mount((props) => <GoalSetting {...props} />, { store, params: { siteId: 'meterhanako' } });
  const getMonths = () =>
    member.cloud.requests({ path: /usagedistro/ }).map(({ query }) => Number(query.month) - 1);
  const now = new Date();
  await waitFor(() => expect(getMonths()).toEqual([now.getMonth()]));
  const nextMonth = new Date(now.getFullYear(), now.getMonth() + 1, 1, 8);
  member.cloud.clearRequests();
  act(() => wakeAt(nextMonth));
  await waitFor(() => expect(getMonths()).toEqual([nextMonth.getMonth()]));
  const isOfNow = ({ query }: { query: Record<string, string> }) =>
    Number(query.end) > nextMonth.getTime();
  await waitFor(() => expect(member.cloud.requests({ path: /billing$/ }).some(isOfNow)).toBe(true));
});

test("keeps the typed goal if the home's link could not be loaded, and saves it with the next press", async () => {
  const back = jest.spyOn(NavigationService, 'back').mockReturnValue(undefined);
  const store = await member.signIn('hanako');
  member.cloud.answer({ path: /externals$/, status: 503 });
  mount((props) => <GoalSetting {...props} />, { store, params: { siteId: 'meterhanako' } });
  const field = screen.getByDisplayValue('0');
  fireEvent.changeText(field, '5000');
  const save = async () => {
    fireEvent.press(screen.getByRole('button', { name: '設定' }));
    fireEvent.press(await screen.findByTestId('dialog_confirm_button'));
  };
  await save();
  await screen.findByText(/^エラーが発生しました/);
  fireEvent.press(screen.getByTestId('dialog_close_button'));
  expect(field).toHaveDisplayValue('5000');
  expect(back).not.toHaveBeenCalled();

  member.cloud.recover();
  await save();
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
  const { option } = Object.values(member.cloud.store.links).find(
    ({ siteId, serviceId }) => siteId === 'homea' && serviceId === 'enertalk',
  )!;
  expect(option?.goalSetting).toMatchObject({ main: { type: 'charge', goal: 5000 } });
});

test("never saves a goal that waits for the home's link in the next home", async () => {
  const store = await member.signIn('hanako');
  const { links } = member.cloud.store;
  links.next = { ...links.linkenertalkhomea!, id: 'next', siteId: 'homed' };
  member.cloud.answer({ path: /homea.externals$/, silent: true });
  const { unmount } = mount((props) => <GoalSetting {...props} />, {
    store,
    params: { siteId: 'meterhanako' },
  });
  fireEvent.changeText(screen.getByDisplayValue('0'), '5000');
  fireEvent.press(screen.getByRole('button', { name: '設定' }));
  fireEvent.press(await screen.findByTestId('dialog_confirm_button'));
  await waitFor(() => expect(member.cloud.requests({ path: /externals$/ }).length).toBe(2));
  unmount();
  await act(() => store.dispatch(domain.actions.changeSite.changeSite.request('homed')));
  await until(() => domain.selectors.externalService.enertalk.getHeaders(store.getState()).authKey);
  // Changes of links run one after the other, so the goal would have been saved by then.
  const { updateExternalOption } = domain.actions.externalService.external;
  const next = { serviceId: 'enertalk', siteId: 'homed', externalId: 'next' };
  await store.dispatch(updateExternalOption.request({ ...next, option: (stored) => stored }));
  expect(links.next.option).toBeUndefined();
});
