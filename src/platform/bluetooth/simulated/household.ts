/** MAC addresses of devices in the local cloud's homes that the simulated Bluetooth also finds. */
export const knownDevices = {
  hub1: 'a4c1385e0f01',
  hub2: 'a4c1385e0f02',
  door1: 'a4c1385e0f03',
  co2a: 'a4c1385e0f06',
  gas1: 'a4c1385e0f07',
} as const;

/** The SIM card in the cellular hub. */
export const knownSim = { iccid: '8981100000000000001', imei: '350000000000001' };

/** Wi-Fi networks that the simulated hubs find, with their passwords. */
export const networks = [
  { ssid: 'sakura-wifi', password: 'sakura-2026', rssi: -52 },
  { ssid: 'Cafe, 2F', password: 'coffee-2026', rssi: -67 },
  { ssid: 'guest', password: 'guest-2026', rssi: -74 },
];
