import { cellularHub } from './simulated/cellularHub';
import { createCentral } from './simulated/central';
import { co2Sensor } from './simulated/co2Sensor';
import { knownDevices, knownSim } from './simulated/household';
import { meterSensor } from './simulated/meterSensor';
import { touchSensor } from './simulated/touchSensor';
import { gasAlarm, wifiHub } from './simulated/wifiHub';

const kinds = {
  orvel: wifiHub,
  gasalarm: gasAlarm,
  orvelm: cellularHub,
  orvel3: cellularHub,
  touch: touchSensor,
  co2: co2Sensor,
  meter: meterSensor,
};

const FAR = -84;
const NEW = -48;

const { central, bluetooth } = createCentral(kinds, (place) => {
  place('orvel', 'a4c1385e2a01', { rssi: NEW });
  place('gasalarm', 'a4c1385e2a02', { rssi: NEW });
  place('orvel3', 'a4c1385e2a03', { rssi: NEW, sim: { iccid: '8981100000000000002' } });
  place('touch', 'a4c1385e2a3f', { rssi: NEW });
  place('co2', 'a4c1385e2a04', { rssi: NEW });
  place('meter', 'a4c138396ab9', { rssi: NEW });
  place('orvel', knownDevices.hub1, { rssi: FAR });
  place('gasalarm', knownDevices.gas1, { rssi: FAR });
  place('orvel3', knownDevices.hub2, { rssi: FAR, sim: knownSim });
  place('touch', knownDevices.door1, { rssi: FAR });
  place('co2', knownDevices.co2a, { rssi: FAR });
});

export { bluetooth, central };

export type BluetoothLevers = typeof bluetooth;
