import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { recordActions, until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { EnertalkDetail } from './EnertalkDetail';

const member = withCloud();
const actions = domain.actions.externalService;

const open = async ({ login = 'hanako', item = {} }: { login?: string; item?: object }) => {
  const log = recordActions();
  const store = await member.signIn(login);
  const untilPassed = (type: string) => until(() => log.some((action) => action.type === type));
  store.dispatch(actions.external.fetchExternals.request());
  await untilPassed(actions.external.fetchExternals.success.type);
  store.dispatch(domain.actions.service.service.fetchServices.request());
  await untilPassed(actions.enertalk.fetchCardDatas.success.type);
  member.cloud.clearRequests();
  mount((props) => <EnertalkDetail {...props} />, { store, params: { item } });
};

const getPaths = () =>
  member.cloud.requests({ path: /proxy.enertalk/ }).map(({ path }) => path.split('enertalk/')[1]);

test('a failed card says that the link must be renewed, and keeps its figures', async () => {
  await open({ item: { siteId: 'homea', cardStatus: -1 } });
  await screen.findByText('接続エラー');
  screen.getByRole('button', { name: '連携画面へ' });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'キャンセル' })));
  expect(screen.queryByText('電気料金の目標を設定')).toBeNull();
  await waitFor(() => expect(getPaths()).toHaveLength(2));
  expect(new Set(getPaths())).toEqual(new Set(['sites/meterhanako/usages/billing']));
});

test("a machine's detail asks for a goal of its own", async () => {
  await open({ item: { siteId: 'homea', tagId: 'aircon', name: 'エアコンの電気料金' } });
  await screen.findByText('電気料金の目標を設定');
  await waitFor(() => expect(getPaths()).toContain('sites/meterhanako/categories'));
  expect(getPaths()).toContain('sites/meterhanako/tags/aircon/usages/billing');
});
