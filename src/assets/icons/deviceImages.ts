import { cellularConsent, cellularIcon, cellularPlain } from './devices/cellular';
import { co2Icon, co2Plain } from './devices/co2';
import { gasAlarmFront, gasAlarmSide } from './devices/gasAlarm';
import { hubConsent, hubIcon, hubSide } from './devices/hub';
import { sensorIcon, sensorPlain } from './devices/sensor';

/** The platform's own devices. The lamps must not move: screens show blinking marks over them. */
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
