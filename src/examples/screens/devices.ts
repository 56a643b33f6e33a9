import type { DeviceRecord } from '@/api/device';
import type { RemoteRecord } from '@/api/remocon';
import type { ControlDevice } from '@/store/domain/service/remocon/controllers';
import type { RuleFormData } from '@/store/domain/service/rule/ruleForm';

/** A service's form. With an empty `showItem`, it asks neither for times nor for options. */
export const mockRuleSetting: RuleFormData = {
  id: 'rule',
  isActive: true,
  dayOfTheWeek: [],
  checkStart: null,
  checkEnd: null,
  variable: { term: 360 },
  showItem: {},
};

const toSensor = (id: string, name: string): DeviceRecord => ({
  id,
  name,
  siteId: 'siteId',
  model: 'touch',
});

export const mockSensors = [toSensor('device1', '浴室'), toSensor('device2', '玄関')];

export const mockHub: DeviceRecord = {
  id: 'orvelId',
  siteId: 'siteId',
  model: 'orvel',
  name: '我が家',
};

const controlDeviceId = '000000000e01';

const controlDeviceList: ControlDevice[] = ['家電リモコン１', '家電リモコン2'].map((name) => ({
  name,
  macAddress: controlDeviceId,
}));

const remoconList: RemoteRecord[] = [
  { id: '1', category: 'light', maker: '1', name: 'リビング照明', model: '03000006' },
  { id: '2', category: 'aircon', maker: '2', name: 'リビングエアコン', model: '020E000B' },
  { id: '3', category: 'tv', maker: '3', name: 'リビングTV', model: '0005000A' },
].map((remote) => ({ ...remote, controlDeviceId }));

export const mockRemocon = { controlDeviceList, remoconList };

export const mockWatch = {
  id: 'watch001',
  option: {
    alertLevel: 10,
    mail: true,
    mailToItems: [{ address: 'first@mail.example' }, { address: 'second@mail.example' }],
  },
};

export const mockWatchedAddress = '見本県見本市中央1丁目2-3';
