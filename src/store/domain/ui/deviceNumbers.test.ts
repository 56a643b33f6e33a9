import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

import { getCurrentDeviceSequenceNumber } from './deviceNumbers';

const member = withCloud();

test('counts new devices for each home, even if the old ones were renamed', async () => {
  const store = await member.signIn('hanako');
  const getNumber = (...names: string[]) =>
    getCurrentDeviceSequenceNumber({
      deviceModelOptionByModel: domain.selectors.ui.getDeviceModelOptionByModel(store.getState()),
      model: 'orvel',
      deviceList: names.map((name) => ({ name })),
      deviceNamePrefix: 'オルヴェルハブ',
    });
  const names = ['オルヴェルハブ1', 'オルヴェルハブ3', 'オルヴェルハブ 7', 'オルヴェルハブ8a'];
  expect(getNumber(...names)).toBe(3);

  store.dispatch(domain.actions.ui.saveDeviceSequenceNumber({ model: 'orvel', sequenceNumber: 4 }));
  expect(getNumber('居間')).toBe(4);
  await store.dispatch(domain.actions.changeSite.changeSite.request('homeb'));
  expect(getNumber()).toBe(0);
});

test('continues with the highest number in the default names, or with the stored one', () => {
  const deviceList = ['Sensor2', 'Sensor10', 'Sensor3a', 'Sensor 11', 'Hub20', undefined];
  const numbering = {
    model: 'touch',
    deviceNamePrefix: 'Sensor',
    deviceList: deviceList.map((name) => ({ name })),
  };
  expect(getCurrentDeviceSequenceNumber(numbering)).toBe(10);
  expect(getCurrentDeviceSequenceNumber({ ...numbering, deviceNamePrefix: 'Sens.r' })).toBe(0);
  const deviceModelOptionByModel = { touch: { sequenceNumber: 0 } };
  expect(getCurrentDeviceSequenceNumber({ ...numbering, deviceModelOptionByModel })).toBe(0);
});
