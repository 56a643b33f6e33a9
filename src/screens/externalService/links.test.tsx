import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/config/settings';
import { NavigationService } from '@/platform/navigation';
import { useSessionError } from '@/screens/common/sessionErrors';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';
import { t } from '@/translations';
import { ActiveButton } from '@/view/components/uiComponents';
import type { WebFrameProps } from '@/view/components/WebFrame.types';
import { mount } from '@/view/testing/mount';

import { EditExternalServiceSetting } from './EditExternalServiceSetting';
import { ExternalSignIn } from './ExternalSignIn';
import { linkSettings } from './linkSettings';

let mockFrame: WebFrameProps | undefined;
jest.mock('@/view/components/WebFrame', () => ({
  WebFrame: (props: WebFrameProps) => {
    mockFrame = props;
    return null;
  },
}));

const member = withCloud();
const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);

beforeEach(() => {
  mockFrame = undefined;
  navigate.mockClear();
});

/** Signs in as Hanako, and selects one of her homes, which is linked to a service. */
const openHome = async (siteId: string, serviceId: string) => {
  const store = await member.signIn('hanako');
  const link = { id: 'link1', siteId, serviceId, authKey: 'key' };
  member.cloud.store.links = { link1: link };
  store.dispatch(core.actions.site.saveSelectedSiteId(siteId));
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  const { getExternalInfo } = domain.selectors.externalService.external;
  await until(() => getExternalInfo(store.getState(), { serviceId }).id === 'link1');
  member.cloud.clearRequests();
  return store;
};

const LEAVING = { path: /account_cancel$/ };
const getChanges = () => member.getRequests().filter((request) => !request.startsWith('GET'));

test.each([
  ['an owner adds a link', 'homea', false, 'POST /sites/homea/externals'],
  ['a resident adds a link', 'homed', false, 'POST /resident/sites/homed/externals'],
  ['an owner renews a link', 'homea', true, 'PUT /sites/homea/externals/link1/auth'],
])('sends one request after the sign-in: %s', async (_, siteId, reSignIn, request) => {
  const serviceId = 'tamsen_energy';
  const store = await openHome(siteId, serviceId);
  if (!reSignIn) member.cloud.store.links = {};
  mount((props) => <ExternalSignIn {...props} />, { store, params: { serviceId, reSignIn } });
  await waitFor(() => expect(mockFrame).toBeDefined());
  expect(mockFrame!.source.uri).not.toContain(mockFrame!.source.headers!.Authorization);

  const arrive = (query: string) =>
    mockFrame!.onAddress?.(`${settings.signInRedirectUrl}?${query}`) as boolean;
  expect(arrive('code=')).toBe(true);
  await act(async () => {
    expect([arrive('code=code-tamsen_energy'), arrive('code=code-tamsen_energy')]).toEqual([
      false,
      false,
    ]);
  });
  fireEvent.press(await screen.findByText('ホームへ'));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate).toHaveBeenCalledWith('Service');
  expect(getChanges()).toEqual([request]);
});

test('uses a renewed link at once, even if the member has left the page', async () => {
  const serviceId = 'noritz_2020';
  const store = await openHome('homea', serviceId);
  const { noritz_2020 } = domain.selectors.externalService;
  const params = { serviceId, reSignIn: true };
  const { unmount } = mount((props) => <ExternalSignIn {...props} />, { store, params });
  await waitFor(() => expect(mockFrame).toBeDefined());

  const LINKS = { method: 'GET', path: '/sites/homea/externals' };
  const body = Object.values(member.cloud.store.links).map((link) => ({ ...link }));
  const respond = member.cloud.answer({ ...LINKS, body, isHeld: true, times: 1 });
  store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  await until(() => member.cloud.requests(LINKS).length);
  mockFrame!.onAddress?.(`${settings.signInRedirectUrl}?code=code-noritz_2020`);
  unmount();
  store.dispatch(domain.actions.ui.saveCurrentScreen('Service'));

  await until(() => member.cloud.requests({ path: /home$/ }).length);
  const getKey = () => noritz_2020.getHeaders(store.getState()).authKey;
  expect(getKey()).toBe(member.cloud.store.links.link1!.authKey);
  expect(getKey()).not.toBe('key');
  // The list that was loading has the old key, so it is requested again.
  respond();
  await until(() => member.cloud.requests(LINKS).length === 2);
});

test('shows an error instead of renewing a link that does not exist', async () => {
  const store = await openHome('homea', 'enertalk');
  const params = { serviceId: 'sony_mfl', reSignIn: true };
  mount((props) => <ExternalSignIn {...props} />, { store, params });
  await waitFor(() => expect(mockFrame).toBeDefined());
  await act(async () => {
    mockFrame!.onAddress?.(`${settings.signInRedirectUrl}?code=code-sony_mfl`);
  });
  expect(await screen.findByText('エラー')).toBeOnTheScreen();
  expect(getChanges()).toEqual([]);
});

test('shows an error for a page that fails to load, and retries with another token', async () => {
  const store = await openHome('homea', 'enertalk');
  mount((props) => <ExternalSignIn {...props} />, { store, params: { serviceId: 'enertalk' } });
  await waitFor(() => expect(mockFrame).toBeDefined());
  const { source, onFailure } = mockFrame!;
  mockFrame = undefined;
  act(() => onFailure());
  await screen.findByText('この画面を表示できませんでした。');
  fireEvent.press(screen.getByRole('button', { name: t('Retry') }));
  await waitFor(() => expect(mockFrame).toBeDefined());
  expect(mockFrame!.source.uri).toBe(source.uri);
  expect(mockFrame!.source.headers).not.toEqual(source.headers);
});

test('loads the page again after the phone has ended it', async () => {
  const store = await openHome('homea', 'enertalk');
  mount((props) => <ExternalSignIn {...props} />, { store, params: { serviceId: 'enertalk' } });
  await waitFor(() => expect(mockFrame).toBeDefined());
  const { source, onEnd } = mockFrame!;
  mockFrame = undefined;
  act(() => onEnd());
  expect(mockFrame).toBeUndefined();
  await waitFor(() => expect(mockFrame?.source).toEqual(source));
});

test('shows a dialog for a page under maintenance, and goes back', async () => {
  const store = await openHome('homea', 'enertalk');
  const back = jest.spyOn(NavigationService, 'back').mockReturnValue();
  member.cloud.answer({ path: /^\/auth\//, status: 503 });
  mount((props) => <ExternalSignIn {...props} />, { store, params: { serviceId: 'enertalk' } });
  await screen.findByText('メンテナンス中');
  await act(async () => fireEvent.press(screen.getByTestId('dialog_close_button')));
  expect(back).toHaveBeenCalledTimes(1);
  expect(mockFrame).toBeUndefined();
});

test.each([
  ['an owner', 'homea', 'enertalk', 'DELETE /sites/homea/externals/link1'],
  ['a resident', 'homed', 'tamsen_energy', 'DELETE /resident/sites/homed/externals/link1'],
  ['a resident', 'homed', 'enertalk', null],
  ['a member', 'homec', 'tamsen_energy', null],
])('lets %s of %s remove the link to %s: %s', async (_, siteId, serviceId, request) => {
  const store = await openHome(siteId, serviceId);
  mount((props) => <EditExternalServiceSetting {...props} />, { store, params: { serviceId } });
  const button = screen.getByRole('button', { name: '解除' });
  if (!request) {
    expect(button).toBeDisabled();
    return;
  }
  fireEvent.press(button);
  await act(async () => fireEvent.press(screen.getByTestId('dialog_confirm_button')));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate).toHaveBeenCalledWith('SettingDeviceList', { externalSignedOut: true });
  expect(getChanges()).toEqual([request]);
});

test('does not remove the link of the previous home after a change of homes', async () => {
  const serviceId = 'tamsen_energy';
  const store = await openHome('homed', serviceId);
  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  mount((props) => <EditExternalServiceSetting {...props} />, { store, params: { serviceId } });
  fireEvent.press(screen.getByRole('button', { name: '解除' }));
  await act(async () => fireEvent.press(screen.getByTestId('dialog_confirm_button')));
  await screen.findByText('連携を解除できませんでした');
  expect(getChanges()).toEqual([]);
});

test('disables the removal on a page that was opened for another home', async () => {
  const serviceId = 'enertalk';
  const store = await openHome('homeb', serviceId);
  mount((props) => <EditExternalServiceSetting {...props} />, { store, params: { serviceId } });
  member.cloud.store.links.link2 = { id: 'link2', siteId: 'homea', serviceId, authKey: 'key' };
  await act(async () => {
    store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
    store.dispatch(domain.actions.externalService.external.fetchExternals.request());
  });
  const { getExternalInfo } = domain.selectors.externalService.external;
  await until(() => getExternalInfo(store.getState(), { serviceId }).id === 'link2');
  expect(await screen.findByRole('button', { name: '解除' })).toBeDisabled();
});

test.each([
  ['no longer knows the home', () => member.cloud.answer({ ...LEAVING, status: 401 })],
  ['has a newer key', () => (member.cloud.store.links.link1!.authKey = 'newer')],
  ['another phone has unlinked', () => (member.cloud.store.links = {})],
])('removes the link to a service that %s', async (_, happen) => {
  const store = await openHome('homea', 'purpose_2020');
  happen();
  mount((props) => <EditExternalServiceSetting {...props} />, {
    store,
    params: { serviceId: 'purpose_2020' },
  });
  fireEvent.press(screen.getByRole('button', { name: '解除' }));
  await act(async () => fireEvent.press(screen.getByTestId('dialog_confirm_button')));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(member.cloud.store.links).toEqual({});
});

test('keeps the link when the cancellation at the service fails', async () => {
  linkSettings.purpose_2020 = { beforeRemoval: () => Promise.reject(new Error('offline')) };
  const store = await openHome('homea', 'purpose_2020');
  mount((props) => <EditExternalServiceSetting {...props} />, {
    store,
    params: { serviceId: 'purpose_2020' },
  });
  fireEvent.press(screen.getByRole('button', { name: '解除' }));
  await act(async () => fireEvent.press(screen.getByTestId('dialog_confirm_button')));
  await screen.findByText('連携を解除できませんでした');
  expect(getChanges()).toEqual([]);
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['an owner', 'homea', true],
  ['a member', 'homec', false],
])('lets %s of %s renew a rejected link: %s', async (_, siteId, mayRenew) => {
  const Detail = () => {
    const showSessionError = useSessionError('enertalk');
    return <ActiveButton label="開く" onPress={() => void showSessionError()} />;
  };
  mount(<Detail />, { store: await openHome(siteId, 'enertalk') });
  fireEvent.press(screen.getByText('開く'));
  expect(await screen.findByText('連携エラー')).toBeOnTheScreen();
  const last = screen.getByTestId(mayRenew ? 'dialog_confirm_button' : 'dialog_close_button');
  await act(async () => fireEvent.press(last));
  const call = [
    'ServiceStack_ExternalSignIn',
    { serviceId: 'enertalk', serviceName: 'エネトーク', reSignIn: true },
  ];
  expect(navigate.mock.calls).toEqual(mayRenew ? [call] : []);
});
