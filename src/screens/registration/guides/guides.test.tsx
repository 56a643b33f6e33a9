import { fireEvent, screen } from '@testing-library/react-native';

import type { DeviceRecord } from '@/api/device';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { AddDeviceList } from './AddDeviceList';
import { InitialSetting } from './InitialSetting';

const member = withCloud();
const opened = jest.fn(() => true);
jest.spyOn(NavigationService, 'navigate').mockImplementation(opened);
jest.spyOn(NavigationService, 'push').mockImplementation(opened);
beforeEach(() => opened.mockClear());

test.each([
  [
    { pack: 'STARTER_KIT', isInit: true },
    'STEP1. オルヴェルハブの登録へ',
    ['AddDevice', { model: 'orvel', isInit: true, step: 1, endStep: 3 }],
  ],
  [
    { pack: 'SENSOR', wifiDeviceId: 'gas1' },
    'STEP1. オルヴェルセンサーの登録へ',
    ['AddDevice', { model: 'touch', isInit: false, step: 1, endStep: 2, orvelId: 'gas1' }],
  ],
  [
    { pack: 'CONTROL_DEVICE' },
    'STEP2. 家電リモコンのログインへ',
    ['RemoconSignIn', { category: { id: 'remocon' }, isFromGuide: true }],
  ],
  [{ pack: 'GAS_ALARM' }, '登録を始める', ['AddDevice', { model: 'gasalarm', isInit: false }]],
  [
    { pack: 'ORVEL_CELLULAR_3' },
    '次へ',
    ['AddDevice', { title: 'Product registration', model: 'orvel3', isInit: false }],
  ],
  [
    { pack: 'CO2', wifiDeviceId: 'hub2' },
    '次へ',
    ['AddDevice', { title: 'Product registration', model: 'co2', isInit: false, orvelId: 'hub2' }],
  ],
])('opens the next screen from the guide for %p', (params, label, call) => {
  mount((props) => <InitialSetting {...props} />, { params });
  fireEvent.press(screen.getByText(label));
  expect(opened.mock.calls).toEqual([call]);
});

test.each([{}, { pack: 'toString' }])('shows no guide for %p', (params) => {
  mount((props) => <InitialSetting {...props} />, { params });
  expect(screen.queryByRole('button')).toBeNull();
});

test('lists the devices that the home can add, without a gas alarm if it has one', () => {
  const { store } = createAppStore();
  const models = ['ratoc', 'touch', 'gasalarm', 'co2'];
  store.dispatch(
    domain.actions.userInitial.fetchInstallable.success({
      siteId: 'homea',
      models,
      initialModels: [],
    }),
  );
  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  const saveDevices = (item: Record<string, DeviceRecord>) =>
    store.dispatch(core.actions.device.fetchDevices.success({ parentId: 'homea', item }));
  saveDevices({});
  mount(<AddDeviceList />, { store });
  const getNames = () =>
    screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);
  expect(getNames()).toEqual([
    'ガス警報器 追加する',
    'オルヴェルセンサー 追加する',
    'オルヴェルCO2センサ 追加する',
    '家電リモコン 追加する',
  ]);
  for (const button of screen.getAllByRole('button').slice(2)) fireEvent.press(button);
  expect(opened.mock.calls).toEqual([['AddDevice', { model: 'co2' }]]);

  const gas = { id: 'gas1', siteId: 'homea', model: 'gasalarm', name: '台所' };
  screen.unmount();
  saveDevices({ gas });
  mount(<AddDeviceList />, { store });
  expect(getNames()).toHaveLength(3);
});

test.each([
  ['its kits', /installable\/sites\/homed/, 1],
  ['its devices', /\/homed\/devices$/, 1],
  ['both its kits and its devices', /installable\/sites\/homed|\/homed\/devices$/, 2],
])('in another home, lists the devices to add once %s are loaded', async (_, path, times) => {
  const store = await member.signIn('hanako');
  member.cloud.store.installable.homed = { models: ['gasalarm', 'orvel3'], initialModels: [] };
  await store.dispatch(domain.actions.userInitial.fetchInstallable.request('homea'));
  member.cloud.answer({ path, status: 500, times });
  store.dispatch(core.actions.site.saveSelectedSiteId('homed'));
  mount(<AddDeviceList />, { store });
  const retry = await screen.findByRole('button', { name: 'もう一度試す' });
  expect(screen.getAllByRole('button')).toHaveLength(1);
  fireEvent.press(retry);
  // The home has a gas alarm.
  await screen.findByLabelText('オルヴェルセルラー（三密回避） 追加する');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
