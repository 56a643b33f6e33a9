import type { DeviceRecord } from '../../src/api/device';
import type { Clock } from '../clock';

export const createDevices = (clock: Clock): Record<string, DeviceRecord> => {
  const createdAt = clock.day(-40);
  const toDevice = (
    id: string,
    model: string,
    name: string,
    more: Partial<DeviceRecord> = {},
    siteId = 'homea',
  ): DeviceRecord => ({
    id,
    siteId,
    model,
    name,
    macType: ['touch', 'co2'].includes(model) ? 'b' : 'w',
    macAddress: Buffer.from(id).toString('hex').slice(-12).padStart(12, 'a'),
    firmware: '2.0.1',
    status: 0,
    createdAt,
    ...more,
  });
  const devices = [
    toDevice('hub1', 'orvel', 'オルヴェルハブ1', { option: { ssid: 'sakura-wifi', rssi: -52 } }),
    toDevice('hub2', 'orvel3', 'オルヴェルセルラー1', {
      option: { sim: { iccid: '8981', rssi: -60 } },
    }),
    toDevice('door1', 'touch', '玄関', { parentId: 'hub1' }),
    toDevice('window1', 'touch', 'リビングの窓', { parentId: 'hub1' }),
    toDevice('touch3', 'touch', '寝室'),
    toDevice('co2a', 'co2', 'リビング', { parentId: 'hub2' }),
    toDevice('gas1', 'gasalarm', '台所の警報器', { option: { ssid: 'sakura-wifi', rssi: -58 } }),
    toDevice('hubh', 'orvel', 'オルヴェルハブ1', {}, 'homeh'),
  ];
  return Object.fromEntries(devices.map((device) => [device.id, device]));
};
