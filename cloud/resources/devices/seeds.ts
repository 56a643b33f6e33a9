import type { DeviceRecord } from '../../../src/api/device';
import type { Clock } from '../../clock';

const DAY = 86400;

export const seeds = (clock: Clock): { devices: Record<string, DeviceRecord> } => {
  let count = 0;
  const toDevice = (
    id: string,
    model: string,
    name: string,
    more: Partial<DeviceRecord> = {},
    siteId = 'homea',
  ): DeviceRecord => {
    const isSensor = ['touch', 'co2'].includes(model);
    count += 1;
    return {
      id,
      siteId,
      model,
      name,
      macType: isSensor ? 'b' : 'w',
      macAddress: `a4c1385e0f${count.toString(16).padStart(2, '0')}`,
      firmware: isSensor ? '1.4.0' : '2.0.1',
      status: 0,
      createdAt: clock.day(-40) + 10 * 3600,
      ...more,
    };
  };
  const congestion = {
    sim: { iccid: '8981100000000000001', imei: '350000000000001', rssi: -60 },
    threshold: { sniffer: { value: 2, range: [10, 20, 30, 39, 50] } },
  } as unknown as DeviceRecord['option'];
  const devices = [
    toDevice('hub1', 'orvel', 'オルヴェルハブ1', { option: { ssid: 'sakura-wifi', rssi: -52 } }),
    toDevice('hub2', 'orvel3', 'オルヴェルセルラー1', { option: congestion }),
    toDevice('door1', 'touch', '玄関', { parentId: 'hub1' }),
    toDevice('window1', 'touch', 'リビングの窓', { parentId: 'hub1' }),
    toDevice('touch3', 'touch', '寝室'),
    toDevice('co2a', 'co2', 'リビング', { parentId: 'hub2' }),
    toDevice('gas1', 'gasalarm', '台所の警報器', { option: { ssid: 'sakura-wifi', rssi: -58 } }),
    toDevice('hube', 'orvel', 'オルヴェルハブ1', {}, 'homee'),
    toDevice('bath1', 'touch', '洗面所', { parentId: 'hube' }, 'homee'),
    toDevice('bag1', 'touch', 'お出かけバッグ', { parentId: 'hube' }, 'homee'),
    toDevice('living1', 'touch', '居間', { parentId: 'hube' }, 'homee'),
    toDevice('hubd', 'orvel', 'オルヴェルハブ1', { createdAt: clock.day() - 90 * DAY }, 'homed'),
    toDevice('door2', 'touch', '勝手口', { parentId: 'hubd' }, 'homed'),
    toDevice('gas2', 'gasalarm', 'ガス警報器', {}, 'homed'),
    toDevice('hubh', 'orvel', 'オルヴェルハブ1', {}, 'homeh'),
  ];
  return { devices: Object.fromEntries(devices.map((device) => [device.id, device])) };
};
