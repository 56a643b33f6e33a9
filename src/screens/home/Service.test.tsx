import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { appState } from '@/platform/appState';
import { linkOpener } from '@/platform/linking';
import { NavigationService } from '@/platform/navigation';
import { getHeaderHandler } from '@/platform/navigation/headerHandlers';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import { recordActions, until, withCloud } from '@/store/testing/signedIn';

import { openHome } from './testing';

const member = withCloud();
let navigate: jest.SpyInstance;
beforeEach(() => {
  navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);
  jest.spyOn(NavigationService, 'navigateByName').mockImplementation(navigate as never);
});
afterEach(() => jest.restoreAllMocks());

describe('refreshing', () => {
  const { fetchMain } = domain.actions.main;
  const none = { isInit: false, isForce: false, forceRefresh: false };

  test('refreshes the home on focus and after the background, forced at first and by the button', async () => {
    const actions = recordActions();
    const report = jest.spyOn(appState, 'addListener');
    const store = await member.signIn('hanako');
    const { navigation, refreshed } = await openHome(store);
    const turn = (...states: ('background' | 'inactive' | 'active')[]) =>
      states.forEach((state) => report.mock.calls.forEach(([listener]) => listener(state)));
    const refreshes = () =>
      actions
        .splice(0)
        .filter(({ type }) => type === fetchMain.request.type)
        .map(({ payload }) => payload);

    expect(refreshes()).toEqual([{ ...none, isInit: true, isForce: true }]);
    await refreshed(() => navigation.navigate('Other'));
    await refreshed(() => turn('background', 'active'));
    expect(refreshes()).toEqual([]);
    await refreshed(() => navigation.goBack());
    expect(refreshes()).toEqual([none]);
    await refreshed(() => turn('inactive', 'active'));
    expect(refreshes()).toEqual([]);
    await refreshed(() => turn('background'));
    expect(refreshes()).toEqual([]);
    await refreshed(() => turn('active'));
    expect(refreshes()).toEqual([none]);
    // Links and buttons open the home tab with parameters.
    await refreshed(() => navigation.navigate('Service', { deviceId: 'hub1' }));
    await refreshed(pressHeader(navigation));
    expect(refreshes()).toEqual([{ ...none, isForce: true, forceRefresh: true }]);
  });

  test('shows no campaign popups until a refresh of the home has succeeded', async () => {
    const store = await member.signIn('hanako');
    const popupIndex = () => store.getState().energyservice.campaign.data.popupIndex;
    const begins = () => until(() => popupIndex() === 0);
    const { navigation, refreshed } = await openHome(store);
    await begins();
    await refreshed(() => {
      pressHeader(navigation)();
      expect(popupIndex()).toBeGreaterThan(999);
    });
    await begins();

    // Closes the first popup of this home.
    store.dispatch(energyservice.actions.campaign.incrementPopupIndex());
    await refreshed(() => {
      void store.dispatch(domain.actions.changeSite.changeSite.request('homeb'));
      expect(popupIndex()).toBeGreaterThan(999);
    });
    await begins();

    const body = { __type: 'NotAuthorizedException' };
    member.cloud.answer({ api: 'identity', path: '/', status: 400, body });
    await refreshed(pressHeader(navigation));
    expect(popupIndex()).toBeGreaterThan(999);
  });
});

type Navigation = Awaited<ReturnType<typeof openHome>>['navigation'];

const pressHeader = (navigation: Navigation) => () =>
  getHeaderHandler(navigation.getCurrentRoute()!, 'onRefresh')!();

describe('cards', () => {
  const now = Math.floor(Date.now() / 1000);

  const toDevice = (deviceId: string, model: string, app: object) => ({
    ruleId: deviceId,
    model,
    deviceId,
    app: { name: deviceId, message: ['正常'], color: '#1E7F56', templateId: 'sniffer', ...app },
  });
  const toRule = (templateId: string, message: unknown) => ({
    ruleId: templateId,
    app: { name: templateId, templateId, message, color: '#1E7F56', statusDate: '12/22' },
  });
  const toAdvertisement = (id: string, ...labels: string[]) => ({
    id,
    contents: {
      card: { title: id, buttons: labels.map((label) => ({ label })) },
      actionDisplayId: `to-${id}`,
    },
  });

  const open = async (home: object) => {
    const store = await member.signIn('hanako');
    member.cloud.answer({ path: /home$/, body: home });
    await openHome(store);
    return store;
  };
  /** Taps, waits until a second tap would be too late, and returns the navigation calls. */
  const tap = async (text: string) => {
    fireEvent.press(screen.getByText(text));
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    return navigate.mock.calls.splice(0);
  };

  test('opens the destination of each card, and a dialog for an unknown service', async () => {
    const store = await open({
      ruleStatus: [toRule('kanni001', '閉'), toRule('kanki006', [812, '良い']), toRule('new', '?')],
      device: [toDevice('hub', 'orvel3', {}), toDevice('alarm', 'gasalarm', { eventAt: now })],
      advertisement: [toAdvertisement('tip'), toAdvertisement('offer', '読む')],
    });
    expect(screen.getByText(/812.*ppm/)).toBeOnTheScreen();
    expect(await tap('kanni001')).toEqual([
      [
        'Rule_Detail',
        expect.objectContaining({ type: 'rule', ruleId: 'kanni001', mode: 'update' }),
      ],
    ]);
    expect(await tap('hub')).toEqual([
      ['Orvel3_Detail', expect.objectContaining({ type: 'orvel3', title: '混雑状況' })],
    ]);
    expect(await tap('alarm')).toEqual([
      ['GasAlarm_Detail', expect.objectContaining({ type: 'gasAlarm' })],
    ]);
    expect(await tap('tip')).toEqual([['to-tip', {}]]);
    expect(await tap('offer')).toEqual([]);
    expect(await tap('読む')).toEqual([['to-offer', {}]]);
    expect(await tap('new')).toEqual([]);
    expect(domain.selectors.uiScreen.dialog.dialogProps(store.getState())).toMatchObject({
      visible: true,
      title: 'サービスを使えません',
    });
  });

  test('covers the card of a gas alarm after 24 hours without an event, and ignores taps on it', async () => {
    const dayAgo = Math.floor(Date.now() / 1000) - 24 * 3600;
    await open({
      device: [
        toDevice('fresh', 'gasalarm', { eventAt: dayAgo + 60 }),
        toDevice('silent', 'gasalarm', { eventAt: dayAgo }),
        toDevice('timeless', 'gasalarm', {}),
      ],
    });
    expect(screen.getAllByText('通信が不安定です')).toHaveLength(1);
    expect(await tap('silent')).toEqual([]);
    expect(await tap('通信が不安定です')).toEqual([]);
    expect(await tap('fresh')).toHaveLength(1);
    expect(await tap('timeless')).toHaveLength(1);
  });

  test('shows only the buttons of a gas alarm that have `display`', async () => {
    const buttons = JSON.stringify([
      { label: '止める', display: true, actionDisplayId: 'Stop' },
      { label: '隠す', actionDisplayId: 'Hidden' },
    ]);
    await open({ device: [toDevice('alarm', 'gasalarm', { buttons, eventAt: now })] });
    expect(screen.queryByText('隠す')).toBeNull();
    expect(await tap('止める')).toEqual([['Stop', {}]]);
  });
});

describe('dialogs', () => {
  const open = async (siteId: string, carType: string | null) => {
    const store = await member.signIn('hanako');
    member.cloud.store.sites[siteId]!.attribute = { carType };
    store.dispatch(core.actions.site.fetchSites.request());
    store.dispatch(core.actions.site.saveSelectedSiteId(siteId));
    await waitFor(() =>
      expect(core.selectors.site.getSelectedSiteAttribute(store.getState())).toEqual({ carType }),
    );
    const home = await openHome(store);
    const wantUpdate = (showForceUpdateDialog: boolean) => {
      const setInit = { appUpdateDetail: '新しい画面です' };
      const next = { showForceUpdateDialog, setInit };
      act(() => void store.dispatch(energyservice.actions.bff.fetchAppStateSuccess(next)));
    };
    return { home, wantUpdate };
  };
  const profile = () => screen.queryByText('プロフィール更新のお願い');
  const update = () => screen.queryByText('アプリの更新');

  test('shows the app update before the profile request, one at a time', async () => {
    const { home, wantUpdate } = await open('homea', null);
    expect(profile()).toBeOnTheScreen();
    wantUpdate(true);
    expect(screen.getByText('新しい画面です')).toBeOnTheScreen();
    expect(profile()).toBeNull();

    const openStore = jest.spyOn(linkOpener, 'open').mockResolvedValue();
    fireEvent.press(screen.getByText('更新する'));
    await waitFor(() => expect(openStore).toHaveBeenCalledWith(expect.stringMatching(/^https:/)));
    expect(update()).toBeOnTheScreen();

    fireEvent.press(screen.getByText('今は更新しない'));
    expect(update()).toBeNull();
    expect(profile()).toBeOnTheScreen();
    await home.leave();
    expect(profile()).toBeNull();
    await home.comeBack();
    await act(async () => void fireEvent.press(screen.getByText('更新する')));
    expect(profile()).toBeNull();
    expect(navigate).toHaveBeenLastCalledWith('UserSetting', {
      label: 'Profile Setting',
      visibleBackPress: false,
    });
  });

  test('closes the app update dialog when its link to the point exchange is pressed', async () => {
    const { wantUpdate } = await open('homea', 'ev');
    expect(profile()).toBeNull();
    wantUpdate(true);
    fireEvent.press(screen.getByText('二次元コードを読み取ってポイントを交換する'));
    expect(navigate).toHaveBeenLastCalledWith('Coupon_PointExchangeDetail', {});
    expect(update()).toBeNull();
  });

  test.each([
    ['homeb', 'UserSetting', true],
    ['homeb', 'UserSetting_orvel3', false],
    ['homec', 'UserSetting', false],
  ])('in %s with the form %s, asks for a profile update: %s', async (siteId, form, isAsked) => {
    const feature = { screen: { customScreen: { UserSetting: form } } };
    member.cloud.store.sites[siteId]!.feature = feature;
    await open(siteId, null);
    expect(!!profile()).toBe(isAsked);
  });
});

test('tells of new firmware once after a hub was registered, before the campaign popups', async () => {
  // The campaign is for the last contract.
  member.cloud.store.contracts.homea!.splice(0, 2);
  const store = await member.signIn('hanako');
  const { navigation, refreshed } = await openHome(store);
  const isOffered = () => screen.queryAllByText('今日は表示しない').length > 0;
  await waitFor(() => expect(isOffered()).toBe(true));
  const versions = () => member.cloud.requests({ path: /firmware\/version$/ }).length;
  const arrive = (deviceId: string) =>
    refreshed(async () => {
      navigation.navigate('Other');
      navigation.navigate('Service', { fromAddParentDevice: true, deviceId });
    });
  await act(async () => void store.dispatch(core.actions.device.fetchDevices.request()));
  await waitFor(() =>
    expect(core.selectors.device.getOrvelList(store.getState()).length).toBeGreaterThan(0),
  );
  const hub = core.selectors.device.getOrvelList(store.getState())[0]!;
  member.cloud.answer({ path: /firmware\/version$/, body: { max: '9.9' } });
  await arrive(hub.id);
  await waitFor(() => expect(screen.getByText('ファームウェアの更新')).toBeOnTheScreen());
  expect(screen.getByText(/9\.9/)).toBeOnTheScreen();
  await until(() => store.getState().energyservice.campaign.data.popupIndex === 0);
  expect(isOffered()).toBe(false);
  await refreshed(() => navigation.navigate('Other'));
  await refreshed(() => navigation.goBack());
  expect(versions()).toBe(1);
  fireEvent.press(screen.getByText('更新する'));
  await waitFor(() =>
    expect(member.cloud.requests({ method: 'PUT', path: /devices/ })[0]?.body).toMatchObject({
      setting: { requestFirmware: '9.9' },
    }),
  );
  await waitFor(() => expect(isOffered()).toBe(true));
});
