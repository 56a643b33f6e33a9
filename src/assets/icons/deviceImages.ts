import { cellularConsent, cellularIcon, cellularPlain } from './devices/cellular';
import { co2Icon, co2Plain } from './devices/co2';
import { gasAlarmFront, gasAlarmSide } from './devices/gasAlarm';
import { hubConsent, hubIcon, hubSide } from './devices/hub';
import { sensorIcon, sensorPlain } from './devices/sensor';

/**
 * The platform's own devices. Screens lay blinking marks over the pictures: the lamps have to stay
 * where they are.
 */
export const deviceImages = {
  hubSide,
  hubConsent,
  hubIcon,
  cellularPlain,
  cellularConsent,
  cellularIcon,
  sensorPlain,
  sensorIcon,
  co2Plain,
  co2Icon,
  gasAlarmFront,
  gasAlarmSide,
};
