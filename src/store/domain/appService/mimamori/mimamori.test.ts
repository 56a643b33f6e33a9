import type { Mimamori } from '@/api/appService';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { until, withCloud } from '@/store/testing/signedIn';

const { appService, main, uiScreen } = domain.actions;
const { mimamori } = domain.selectors.appService.mimamori;
const { dialogProps } = domain.selectors.uiScreen.dialog;
const actions = appService.mimamori.mimamori;

const member = withCloud();
let navigate: jest.SpyInstance;
beforeEach(() => {
  navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);
});
afterEach(() => jest.restoreAllMocks());

const SECOND = '01-0000100002-1';
const option = { alertLevel: 30, mailToItems: [{ address: 'a@mail.example' }] };
const watch: Mimamori = {
  id: 'custom1',
  serviceId: 'mimamori01',
  name: 'みまもり',
  key1: 'point',
  key2: SECOND,
  key3: 'home',
  option: { alertLevel: 10, mailToItems: [] },
};

const start = async (custom?: Mimamori) => {
  const store = await member.signIn('hanako');
  if (custom) member.cloud.store.customs.homea = [{ serviceId: 'other', id: '0' }, custom];
  await store.dispatch(main.fetchMain.request({}));
  await until(
    () => !store.getState().domain.appService.contract.contract.fetchContractFlow.loading,
  );
  member.cloud.clearRequests();
  const title = () => dialogProps(store.getState()).visible && dialogProps(store.getState()).title;
  const check = () =>
    store.dispatch(awaited(appService.bill.bill.fetchBillFlowRequest())).catch(() => {});
  const serials = () =>
    mimamori.availableContracts(store.getState()).map((one) => one.contract_no_serial);
  /** Confirms the dialog, and waits until the change has ended. */
  const agree = async () => {
    store.dispatch(uiScreen.dialog.confirm(undefined));
    await until(() => !mimamori.isChanging(store.getState()));
  };
  const sent = () =>
    member.cloud
      .requests({ path: /customs/ })
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, body }) => [`${method} ${path}`, body]);
  return { store, title, check, serials, agree, sent };
};

type Store = Awaited<ReturnType<typeof member.signIn>>;
const countCards = ({ getState }: Store) =>
  domain.selectors.appService.app.allCardMap(getState()).mimamoriCardList.length;

const getQueries = () =>
  member.cloud.requests({ path: /contract_index/ }).map(({ query }) => query);

test('offers only contracts that can be watched, and sends only the fields that identify them', async () => {
  const { store, check, serials } = await start();
  const { contracts, bills } = member.cloud.store;
  contracts.homea![0]!.jiyuka_ryokin_hanbetsu_code = ' ';
  bills['0000100002']!.electricity_usage_flag = '0';
  await store.dispatch(awaited(appService.contract.contract.fetchContractFlowRequest()));

  await check();
  const numbers = { contract_no_section: '01', contract_no_type: '1', contract_date: '20240401' };
  expect(getQueries()).toEqual(
    ['0000100001', '0000100002', '0000100003'].map((contract_no_serial) => ({
      ...numbers,
      contract_no_serial,
    })),
  );
  expect(serials()).toEqual(['0000100003']);
  expect(navigate.mock.calls).toEqual([['DeviceStack_SwitchingContract']]);
});

test('stops at the first failed request, and offers no contracts', async () => {
  const { title, check, serials } = await start();
  // The cloud uses the last answer first: the first request succeeds, the second fails.
  member.cloud.answer({ path: /contract_index/, status: 503, times: 1 });
  member.cloud.answer({ path: /contract_index/, times: 1 });
  await check();
  expect(getQueries()).toHaveLength(2);
  expect(title()).toBe('メンテナンス中');
  expect([serials(), navigate.mock.calls]).toEqual([[], []]);
});

test('opens no screen and no dialog after the member has left the screen or the home', async () => {
  const { store, title, check, serials } = await start();
  let key = 'Device';
  jest
    .spyOn(NavigationService, 'getRootState')
    .mockImplementation(() => ({ index: 0, routes: [{ key, name: key }] }) as never);
  member.cloud.answer({ path: /contract_index/, status: 500, times: 1 });
  let checked = check();
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  await checked;
  expect(title()).toBeFalsy();
  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  checked = check();
  key = 'Message';
  await checked;
  expect(serials()).toHaveLength(3);
  expect(navigate).not.toHaveBeenCalled();
});

test('offers no second watch, and no watch for a home without contracts', async () => {
  const { store, title, check } = await start(watch);
  await check();
  expect(title()).toBe('サービスを追加できませんでした');
  expect(member.getRequests()).toEqual([]);

  // This home has neither a watch nor a link to the utility.
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  expect(mimamori.mimamori(store.getState())).toEqual({});
  await check();
  expect(title()).toBe('サービスをご利用いただけません');
  // The links are fetched again, because the home may have a link by now.
  expect(member.getRequests()).toEqual(['GET /sites/homeb/externals']);
  store.dispatch(actions.clickDialogConfirm());
  expect([title(), navigate.mock.calls]).toEqual([false, [['Service']]]);
});

test('shows a general error if the links of the home cannot be loaded', async () => {
  const { store, title, check } = await start();
  store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  member.cloud.answer({ path: /externals$/, status: 500 });
  await check();
  expect(title()).toBe('エラー');
});

test('fetches the contracts itself if the refresh of the home has not done so yet', async () => {
  const store = await member.signIn('hanako');
  await store.dispatch(awaited(domain.actions.externalService.external.fetchExternals.request()));
  await store.dispatch(awaited(appService.bill.bill.fetchBillFlowRequest()));
  expect(mimamori.availableContracts(store.getState())).toHaveLength(3);
});

test('creates a watch for the chosen contract, updates it, and deletes it', async () => {
  const { store, title, agree, sent } = await start();
  store.dispatch(actions.createMimamori({ option }));
  expect(title()).toBe('エラー');

  store.dispatch(actions.saveSelectedContract(SECOND));
  expect(navigate.mock.calls).toEqual([['MimamoriTutorial']]);
  store.dispatch(actions.createMimamori({ option }));
  store.dispatch(uiScreen.dialog.cancel(undefined));
  expect(sent()).toEqual([]);

  store.dispatch(actions.createMimamori({ option }));
  await agree();
  const keys = { key1: '0300000000000000100002', key2: SECOND };
  const { customerIdInGroup: key3 } = core.selectors.site.getSelectedSite(store.getState());
  const name = 'みまもりサービス';
  const body = { siteId: 'homea', name, ...keys, key3, option };
  expect(sent()).toEqual([['POST /sites/homea/customs', { ...body, serviceId: 'mimamori01' }]]);
  const { id } = mimamori.mimamori(store.getState());
  expect(id).toBe(member.cloud.store.customs.homea![0]!.id);
  expect(countCards(store)).toBe(1);
  expect(navigate).toHaveBeenLastCalledWith('Service');

  member.cloud.clearRequests();
  const changed = { ...option, alertLevel: 10, mail: true };
  store.dispatch(actions.updateMimamori({ option: changed }));
  await agree();
  expect(sent()).toEqual([
    [`PUT /sites/homea/customs/${id}`, { ...body, customId: id, option: changed }],
  ]);
  expect(mimamori.mimamori(store.getState()).option).toEqual(changed);

  member.cloud.clearRequests();
  store.dispatch(actions.deleteMimamori());
  member.cloud.answer({ method: 'DELETE', path: /customs/, status: 500, times: 1 });
  await agree();
  expect([title(), mimamori.mimamori(store.getState()).id]).toEqual(['エラー', id]);
  member.cloud.answer({ method: 'DELETE', path: /customs/, status: 200, text: '', times: 1 });
  store.dispatch(actions.deleteMimamori());
  await agree();
  expect(sent()[1]).toEqual([
    `DELETE /sites/homea/customs/${id}`,
    { siteId: 'homea', customsId: id },
  ]);
  expect(mimamori.mimamori(store.getState())).toEqual({});
  expect(countCards(store)).toBe(0);
  expect(mimamori.tempContract(store.getState())).toEqual({});
});

test('updates the existing watch at a retry after the first response was lost', async () => {
  const { store, title, agree } = await start();
  store.dispatch(actions.saveSelectedContract(SECOND));
  const customs = { path: /customs/, status: 500, times: 1 };
  member.cloud.answer({ ...customs, method: 'GET' });
  member.cloud.answer({ ...customs, method: 'POST', runsHandler: true });
  store.dispatch(actions.createMimamori({ option }));
  await agree();
  expect([title(), mimamori.mimamori(store.getState())]).toEqual(['エラー', {}]);

  const next = { ...option, alertLevel: 20 };
  store.dispatch(actions.createMimamori({ option: next }));
  await agree();
  expect(title()).toBe(false);
  expect(navigate).toHaveBeenLastCalledWith('Service');
  expect(member.cloud.store.customs.homea).toMatchObject([{ key2: SECOND, option: next }]);
  expect(countCards(store)).toBe(1);
});

test('removes a watch that another phone has deleted, but not after a failed request', async () => {
  const { store } = await start(watch);
  const look = () => [mimamori.mimamori(store.getState()).id, countCards(store)];
  const customs = { path: /customs/, times: 1 };
  member.cloud.answer({ ...customs, status: 500 });
  await store.dispatch(main.fetchMain.request({}));
  expect(look()).toEqual(['custom1', 1]);
  member.cloud.store.customs = {};
  // The home's cards arrive before the response about the watch.
  const respond = member.cloud.answer({ ...customs, isHeld: true });
  await store.dispatch(main.fetchMain.request({}));
  respond();
  await until(() => !look()[0]);
  expect(look()).toEqual([undefined, 0]);
});

test('sends only the edited settings of a watch, and accepts that another phone has deleted it', async () => {
  const toItems = (...names: string[]) =>
    names.map((name) => ({ address: `${name}@mail.example` }));
  const former = { alertLevel: 10, mailToItems: toItems('aki', 'natsu') };
  const { store, agree, title } = await start({ ...watch, option: former });
  const [, stored] = member.cloud.store.customs.homea!;
  stored!.option = { alertLevel: 30, mailToItems: toItems('aki', 'natsu', 'fuyu') };
  const option = { alertLevel: 10, mailToItems: toItems('natsu', 'haru') };
  store.dispatch(actions.updateMimamori({ option, former }));
  await agree();
  expect(member.cloud.store.customs.homea![1]!.option).toEqual({
    alertLevel: 30,
    mailToItems: toItems('natsu', 'fuyu', 'haru'),
  });

  member.cloud.store.customs = {};
  store.dispatch(actions.deleteMimamori());
  await agree();
  expect([title(), mimamori.mimamori(store.getState())]).toEqual([false, {}]);
});

test.each([
  [403, 'エラー', []],
  [404, '変更できませんでした', [['Service']]],
])('closes the settings only if the watch is missing: status %i', async (status, notice, left) => {
  const { store, agree, title } = await start(watch);
  member.cloud.answer({ method: 'PUT', path: /customs/, status, times: 1 });
  store.dispatch(actions.updateMimamori({ option }));
  await agree();
  expect([title(), navigate.mock.calls]).toEqual([notice, []]);
  store.dispatch(uiScreen.dialog.cancel(undefined));
  await until(() => navigate.mock.calls.length === left.length);
  expect(navigate.mock.calls).toEqual(left);
});

test('changes a watch whose stored option is null', async () => {
  const { store, agree, title } = await start({ ...watch, option: null });
  store.dispatch(actions.updateMimamori({ option }));
  await agree();
  expect([title(), member.cloud.store.customs.homea![1]!.option]).toEqual([false, option]);
});
