import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { Mimamori } from '@/api/appService';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { toSupplyPoint } from '../../../cloud/resources/utility/seeds';
import { MimamoriSetting } from './MimamoriSetting';

const { dialogProps } = domain.selectors.uiScreen.dialog;
const { appService, externalService, uiScreen } = domain.actions;
const { confirm } = uiScreen.dialog;

const member = withCloud();
const address = () => screen.getByLabelText('通知先メールアドレス（最大３件）');
const button = (name: string) => screen.getByRole('button', { name });

/** Opens the settings of a home's watch, or of a new watch. */
const open = async (watch?: Partial<Mimamori>) => {
  const store = await member.signIn('hanako');
  const setWatches = (...watches: Mimamori[]) => (member.cloud.store.customs.homea = watches);
  if (watch) setWatches({ id: 'custom1', serviceId: 'mimamori01', ...watch });
  const { fetchMimamoriFlowRequest } = appService.mimamori.mimamori;
  const refresh = () => store.dispatch(awaited(fetchMimamoriFlowRequest()));
  await refresh();
  const { navigation, ...page } = mount((props) => <MimamoriSetting {...props} />, { store });
  const { key: routeKey } = navigation.getCurrentRoute()!;
  const getTitle = () => dialogProps(store.getState()).title;
  return { ...page, store, routeKey, getTitle, setWatches, refresh: () => act(refresh) };
};

test.each([{ alertLevel: 10 }, null])(
  'lets the member delete a watch without email addresses: option %j',
  async (option) => {
    await open({ option });
    expect(button('更新する')).toBeDisabled();
    expect(button('削除する')).toBeEnabled();
  },
);

test.each([
  { key1: 'unknown', key2: '01-0000100002-1' },
  { key1: toSupplyPoint('0000100002'), key2: 'コルヴァン' },
])('shows the address of the watched contract: %j', async (keys) => {
  const [, second] = member.cloud.store.contracts.homea!;
  second!.jusho_cho_bango = '7-8-9';
  const { store } = await open(keys);
  await act(async () => {
    await store.dispatch(awaited(externalService.external.fetchExternals.request()));
    await store.dispatch(awaited(appService.contract.contract.fetchContractFlowRequest()));
  });
  await screen.findByText(/7-8-9$/);
});

describe('when the watch has ended', () => {
  let back: jest.SpyInstance;
  beforeEach(() => {
    back = jest.spyOn(NavigationService, 'back').mockReturnValue();
  });
  afterEach(() => jest.restoreAllMocks());

  test('on another phone, tells the member who returns to the page, and then closes it', async () => {
    const page = await open({ option: {} });
    const { store, routeKey, getTitle, setWatches, refresh } = page;
    await refresh();
    await page.leave();
    setWatches();
    await refresh();
    expect(getTitle()).toBeUndefined();
    await page.comeBack();
    expect(getTitle()).toBe('変更できませんでした');
    expect(button('更新する')).toBeOnTheScreen();
    expect(back).not.toHaveBeenCalled();
    store.dispatch(confirm(undefined));
    await waitFor(() => expect(back.mock.calls).toEqual([[routeKey]]));
  });

  test('according to only one refresh, while another page is open, stays open', async () => {
    const { leave, comeBack, getTitle, setWatches, refresh } = await open({ option: {} });
    await leave();
    setWatches();
    await refresh();
    setWatches({ id: 'custom1', serviceId: 'mimamori01', option: {} });
    await refresh();
    await comeBack();
    expect(getTitle()).toBeUndefined();
    expect(back).not.toHaveBeenCalled();
  });

  test('closes without a dialog after the deletion by the member', async () => {
    const { store, routeKey, getTitle, refresh } = await open({ option: {} });
    const release = member.cloud.answer({
      method: 'DELETE',
      path: /customs/,
      runsHandler: true,
      isHeld: true,
    });
    fireEvent.press(button('削除する'));
    store.dispatch(confirm(undefined));
    await until(() => !member.cloud.store.customs.homea?.length);
    // A refresh can notice the deletion before its response arrives.
    await refresh();
    release();
    await waitFor(() => expect(back.mock.calls).toEqual([[routeKey]]));
    expect(getTitle()).toBeUndefined();
  });

  test('closes without a dialog after a change to a home without a watch', async () => {
    const { store, routeKey, getTitle } = await open({ option: {} });
    act(() => void store.dispatch(core.actions.site.saveSelectedSiteId('homeb')));
    await waitFor(() => expect(back.mock.calls).toEqual([[routeKey]]));
    expect(getTitle()).toBeUndefined();
  });
});

test('allows three email addresses at most', async () => {
  await open();
  for (const name of ['aki', 'natsu', 'haru']) {
    expect(address().props.editable).toBe(true);
    fireEvent.changeText(address(), `${name}@mail.example`);
    fireEvent.press(button('登録する'));
  }
  expect(address().props.editable).toBe(false);
  expect(button('登録する')).toBeDisabled();
});
