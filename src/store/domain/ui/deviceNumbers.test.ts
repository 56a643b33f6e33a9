import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { getCurrentDeviceSequenceNumber } from '@/utils/general';

const member = withCloud();

test('new devices are numbered on, home by home, whatever the old ones are called now', async () => {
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
