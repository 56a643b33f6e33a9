/** Devices that stand in the local cloud's homes and in the browser's neighbourhood alike. */
export const knownDevices = {
  hub1: 'a4c1385e0f01',
  hub2: 'a4c1385e0f02',
  door1: 'a4c1385e0f03',
  co2a: 'a4c1385e0f06',
  gas1: 'a4c1385e0f07',
} as const;

/** The card in the cellular hub. */
export const knownSim = { iccid: '8981100000000000001', imei: '350000000000001' };

/** Networks that the devices see, with their passwords. */
export const networks = [
  { ssid: 'sakura-wifi', password: 'sakura-2026', rssi: -52 },
  { ssid: 'Cafe, 2F', password: 'coffee-2026', rssi: -67 },
  { ssid: 'guest', password: 'guest-2026', rssi: -74 },
];
