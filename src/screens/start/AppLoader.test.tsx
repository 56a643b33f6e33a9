import { NavigationService } from '@/platform/navigation';
import { until, withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { AppLoader } from './AppLoader';

const member = withCloud();

test.each([
  ['a disconnected hub, opens the guide for the hub', [-1], 'STARTER_KIT'],
  ['a connected hub, opens the guide for a sensor', [0], 'SENSOR'],
  ['a connected hub and a sensor, opens the home tab', [0, 0], undefined],
])('for a new home with %s', async (_, [hubStatus, sensorStatus], pack) => {
  jest.spyOn(NavigationService, 'load').mockResolvedValue(undefined);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue(true);
  navigate.mockClear();
  const { sites, devices } = member.cloud.store;
  sites.homeg!.option = { setUpProfile: 1, installed: false };
  const place = (id: string, status = -1) =>
    Object.assign(devices, {
      [`${id}g`]: { ...devices[id]!, id: `${id}g`, siteId: 'homeg', status },
    });
  place('hub1', hubStatus);
  if (sensorStatus !== undefined) place('door1', sensorStatus);
  mount(<AppLoader />, { store: await member.signIn('ichiro') });
  await until(() => navigate.mock.calls.length);
  expect(navigate.mock.calls).toEqual([
    pack ? ['InitialSetting', { pack, isInit: true }] : ['App'],
  ]);
});
