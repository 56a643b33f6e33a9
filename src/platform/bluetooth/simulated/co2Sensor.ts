import { sleep } from '../../sleep';
import { CO2 } from '../co2';
import { toInformation, type SensorSettings } from './touchSensor';
import type { Bytes, DeviceKind } from './types';

const { SENSORS, LOCAL_NAME } = CO2;
const { BYTE_INDEX, LED_BLUE } = CO2.CONFIG.DEVICE_CONTROL;

/** Milliseconds that the LED blinks. */
const BLINKING = 10_000;

export const co2Sensor: DeviceKind<SensorSettings> = (macAddress, settings) => {
  let config: Bytes = [1, 60, 0, 30, 4, 0, 0, 0x41, 2, 88, 3, 232];
  return {
    getLocalName: () => LOCAL_NAME.PREFIX_CHAR.MINI + macAddress.slice(-4).toUpperCase(),
    read: {
      ...toInformation(macAddress, settings),
      [SENSORS.SENSOR_DATA]: () => [3, 12, 0, 214, 48],
      [SENSORS.CONFIG]: () => config,
    },
    write: {
      [SENSORS.CONFIG]: (value) => {
        if (value.length !== config.length)
          throw new Error('The configuration has the wrong length');
        config = value;
        void sleep(BLINKING).then(() => {
          config = config.map((byte, index) =>
            index === BYTE_INDEX ? byte & ~LED_BLUE.COMMAND.BLINK : byte,
          );
        });
      },
    },
  };
};
