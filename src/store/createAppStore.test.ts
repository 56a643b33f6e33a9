import { coreApi } from '@/api/coreApi';
import { files } from '@/platform/files';
import { secureStorage } from '@/platform/secureStorage';

import { saveSelectedSiteId } from './core/site/actions';
import { fetchUser } from './core/user/module';
import { createAppStore } from './createAppStore';
import { displaySettingSlice } from './domain/appService/contract/displaySetting';
import { exchangeSlice } from './domain/appService/coupon/exchangeSlice';
import { KEPT_AT_SIGN_OUT } from './keptAtSignOut';
import { awaited } from './runtime/requestActions';
import { memberArrived, sessionLost, SIGN_OUT } from './runtime/signedOut';

const { displaySettingSave } = displaySettingSlice.actions;

const at = (tree: unknown, path: string) =>
  path.split('.').reduce((node, key) => (node as Record<string, unknown>)?.[key], tree);

/** Returns the tree with changed values in all fields, and an entry in each empty record. */
const fill = (node: unknown): unknown => {
  if (Array.isArray(node)) return ['filled'];
  if (typeof node !== 'object' || node === null) return `filled ${node}`;
  const entries = Object.entries(node).map(([key, value]) => [key, fill(value)]);
  return entries.length ? Object.fromEntries(entries) : { filled: 'filled' };
};

const runs: ReturnType<typeof createAppStore>[] = [];
beforeEach(async () => {
  // Otherwise the next test would read what an earlier one is still writing.
  await Promise.all(runs.splice(0).map(({ persistence }) => persistence.flush()));
  localStorage.clear();
});

const start = async () => {
  const app = createAppStore();
  runs.push(app);
  await app.persistence.restored;
  return app;
};

test.each([
  ['a sign-out', { type: SIGN_OUT.SUCCESS, payload: {} }],
  ['a session that ended elsewhere', sessionLost()],
])('resets the state, except for the places in KEPT_AT_SIGN_OUT, after %s', async (_, end) => {
  const { store, persistence } = await start();
  const initial = store.getState();
  const full = fill(initial) as Record<string, Record<string, unknown>>;
  store.dispatch({ type: 'store/persistence/REHYDRATE', payload: full });
  store.dispatch(end);
  await persistence.flush();

  const left = store.getState();
  for (const { path, shrink } of KEPT_AT_SIGN_OUT)
    expect(at(left, path)).toEqual(shrink(at(full, path) as never));

  const withoutKept = JSON.parse(JSON.stringify(left));
  const put = (tree: unknown, path: string, value: unknown) => {
    const keys = path.split('.');
    const last = keys.pop()!;
    (at(tree, keys.join('.')) as Record<string, unknown>)[last] = value;
  };
  for (const { path } of KEPT_AT_SIGN_OUT) put(withoutKept, path, at(initial, path));
  expect(withoutKept).toEqual(JSON.parse(JSON.stringify(initial)));
});

test('keeps only the id and sign-in name of a member, and the number and date of a contract', async () => {
  const { store } = await start();
  const phone = { phone_number: '+819012345678', phone_number_verified: true };
  const user = { ...store.getState().core.user.user, ...phone, sub: 'haruko', nickname: 'はるこ' };
  store.dispatch(fetchUser.success({ ...user, email: 'alias@mail.example' }));
  const number = { contract_no_section: '01', contract_no_serial: '2', contract_no_type: '1' };
  const contract = { ...number, contract_date: '20240401', keiyaku_meigi: '鈴木 春子' };
  store.dispatch(displaySettingSave({ siteId: 'homeh', contractList: [contract] }));
  store.dispatch(sessionLost());
  const { core, domain } = store.getState();
  expect(core.user.user).toMatchObject({ sub: 'haruko', email: '09012345678', nickname: '' });
  expect(domain.appService.visualize.displaySetting.electricity.bySiteId).toEqual({
    homeh: { ...number, contract_date: '20240401' },
  });
});

test('keeps the state when the same member signs in again, and resets it for another member', async () => {
  const { store } = await start();
  const getUser = () => store.getState().core.user.user;
  store.dispatch(memberArrived('hanako'));
  store.dispatch(fetchUser.success({ ...getUser(), nickname: 'はなこ' }));
  store.dispatch(saveSelectedSiteId('home1'));
  const hers = store.getState();
  store.dispatch(memberArrived('hanako'));
  expect(store.getState()).toBe(hers);

  store.dispatch(memberArrived('haruko'));
  expect(getUser()).toMatchObject({ sub: 'haruko', nickname: '' });
  expect(store.getState().core.site.selectedSiteId).toBeNull();
});

test('resets the state if the stored member is damaged, except for the settings of testers', async () => {
  await files.write('core.user.json', '{"user":{"sub":"han');
  await files.write('core.site.json', '{"selectedSiteId":"home1"}');
  await files.write('domain.ui.json', '{"env":true,"debug":true}');
  const { store } = await start();
  store.dispatch(memberArrived('haruko'));
  const { core, domain } = store.getState();
  expect(core.site.selectedSiteId).toBeNull();
  expect(domain.ui).toMatchObject({ env: true, debug: true });
});

test('restores the stored state, and sets operations that were loading to idle', async () => {
  const first = await start();
  first.store.dispatch(saveSelectedSiteId('home1'));
  first.store.dispatch({ type: 'domain.externalService.enertalk/comparison/FETCH_REQUEST' });
  first.store.dispatch(exchangeSlice.actions.exchangeCouponRequest());
  const getRunning = ({ getState }: typeof first.store) => {
    const { ui, appService } = getState().domain;
    return [
      ui.Enertalk.comparison.month.request,
      appService.coupon.exchange.exchangeCoupon.loading,
    ];
  };
  expect(getRunning(first.store)).toEqual([true, true]);
  await first.persistence.flush();

  const { store } = await start();
  expect(store.getState().core.site.selectedSiteId).toBe('home1');
  expect(getRunning(store)).toEqual([false, false]);
});

test('resets only a slice whose file is damaged, and adds fields that an older file lacks', async () => {
  await files.write('core.site.json', '{"selectedSiteId":"ho');
  await files.write('domain.ui.json', '{"debug":true,"unknown":1}');
  await files.write('core.nothing.json', '{}');
  const { core, domain } = (await start()).store.getState();
  expect(core.site).toEqual({ selectedSiteId: null, bySiteId: {}, imageBySiteId: {} });
  expect(domain.ui.debug).toBe(true);
  expect(domain.ui.screen).toEqual({ current: null });
  expect(core).not.toHaveProperty('nothing');
});

test('restores an unreadable slice at the next start, unless another member has signed in', async () => {
  const getSite = ({ store }: Awaited<ReturnType<typeof start>>) =>
    store.getState().core.site.selectedSiteId;
  const { read } = files;
  const startWithoutSite = async () => {
    const refuse = (name: string) =>
      name === 'core.site.json' ? Promise.reject(new Error('locked')) : read(name);
    const reading = jest.spyOn(files, 'read').mockImplementation(refuse);
    const app = await start();
    reading.mockRestore();
    expect(getSite(app)).toBeNull();
    return app;
  };
  const first = await start();
  first.store.dispatch(memberArrived('hanako'));
  first.store.dispatch(saveSelectedSiteId('home1'));
  await first.persistence.flush();

  const second = await startWithoutSite();
  second.store.dispatch(memberArrived('hanako'));
  await second.persistence.flush();
  expect(getSite(await start())).toBe('home1');

  const third = await startWithoutSite();
  third.store.dispatch(memberArrived('haruko'));
  await third.persistence.flush();
  expect(getSite(await start())).toBeNull();
});

test('restores the state after the member unlocks the phone, if it had refused to read files', async () => {
  const { store, persistence } = await start();
  store.dispatch(saveSelectedSiteId('home1'));
  await persistence.flush();
  lumadexLevers.appState.set('background');
  const reading = jest.spyOn(files, 'read').mockRejectedValue(new Error('locked'));
  const next = start();
  await new Promise((resolve) => setTimeout(resolve, 20));
  reading.mockRestore();
  lumadexLevers.appState.set();
  expect((await next).store.getState().core.site.selectedSiteId).toBe('home1');
});

test('writes only slices whose JSON has changed, and no secrets to files', async () => {
  const { store, persistence } = await start();
  await persistence.flush();
  const write = jest.spyOn(files, 'write');
  store.dispatch(saveSelectedSiteId('home1'));
  await persistence.flush();
  store.dispatch(saveSelectedSiteId('home1'));
  await persistence.flush();
  // The second dispatch changes nothing. `domain.appService` stores for which home its coupons are.
  const written = write.mock.calls.map(([name]) => name);
  expect(written.sort()).toEqual(['core.site.json', 'domain.appService.json']);

  const secret = 'open sesame';
  const link = { id: 'link1', authKey: secret, userId: secret, option: { web_view_id: secret } };
  const externalService = { external: { info: { byServiceId: { corvane_lumadex: link } } } };
  store.dispatch({ type: 'store/persistence/REHYDRATE', payload: { domain: { externalService } } });
  await persistence.flush();
  expect(localStorage.getItem('file:domain.externalService.json')).toContain('link1');
  expect(localStorage.getItem('file:domain.externalService.json')).not.toContain('sesame');
  expect((await start()).store.getState().domain.externalService).toMatchObject(externalService);
});

test('repeats a failed write after the next action', async () => {
  const { store, persistence } = await start();
  jest.spyOn(files, 'write').mockRejectedValueOnce(new Error('full'));
  store.dispatch(saveSelectedSiteId('home1'));
  await expect(persistence.flush()).rejects.toThrow('full');
  store.dispatch({ type: 'any' });
  await persistence.flush();
  expect((await start()).store.getState().core.site.selectedSiteId).toBe('home1');
});

test('resolves `flush` even if writing the secrets fails, and writes them at the next `flush`', async () => {
  const { store, persistence } = await start();
  const external = { info: { byServiceId: { corvane_lumadex: { authKey: 'open sesame' } } } };
  const payload = { domain: { externalService: { external } } };
  jest.spyOn(secureStorage, 'setItem').mockRejectedValueOnce(new Error('locked'));
  store.dispatch({ type: 'store/persistence/REHYDRATE', payload });
  await persistence.flush();
  await persistence.flush();
  expect((await start()).store.getState().domain.externalService).toMatchObject({ external });
});

test('waits in `flush` for all running writes, and writes the latest state last', async () => {
  const { store, persistence } = await start();
  const { write } = files;
  let goOn = () => {};
  const isSlow = new Promise<void>((resolve) => (goOn = resolve));
  jest.spyOn(files, 'write').mockImplementationOnce(async (...record) => {
    await isSlow;
    return write(...record);
  });
  store.dispatch(saveSelectedSiteId('home1'));
  void persistence.flush();
  store.dispatch(saveSelectedSiteId('home2'));
  const [first, second] = [persistence.flush(), persistence.flush()];
  const isWritten = jest.fn();
  void second.then(isWritten);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(isWritten).not.toHaveBeenCalled();
  goOn();
  await Promise.all([first, second]);
  expect((await start()).store.getState().core.site.selectedSiteId).toBe('home2');
});

test('logs a mistake in the code of a flow, but no failed request', async () => {
  const log = jest.spyOn(console, 'error').mockReturnValue();
  const mistake = new TypeError('undefined is not a function');
  const { store } = await start();
  for (const error of [new Error('Network Error'), mistake]) {
    jest.spyOn(coreApi.user, 'fetchUser').mockRejectedValueOnce(error);
    await expect(store.dispatch(awaited(fetchUser.request()))).rejects.toBe(error);
  }
  expect(log.mock.calls).toEqual([[mistake]]);
  log.mockRestore();
});
