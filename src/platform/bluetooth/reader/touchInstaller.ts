import { convertBase64ToUintArr, toLocalName } from '../bleUtils';
import type { Peripheral, Subscription } from '../types';
import { METER_SENSOR } from './meterSensor';
import { touchReaderBleManager } from './touchReaderBleManager';

const { NAME, SENSORS, BATTERY } = METER_SENSOR;

export interface Acceleration {
  x: number;
  y: number;
  z: number;
}

const toView = (value: string) =>
  new DataView(Uint8Array.from(convertBase64ToUintArr(value)).buffer);

const reader =
  <Result>(service: string, characteristic: string, decode: (view: DataView) => Result) =>
  async (id: string): Promise<Result> =>
    decode(toView((await touchReaderBleManager.read(id, service, characteristic)).value));

const toAcceleration = (view: DataView): Acceleration => ({
  x: view.getInt16(0),
  y: view.getInt16(2),
  z: view.getInt16(4),
});

const toTouchName = (peripheral: Peripheral) => toLocalName(peripheral) || peripheral.name || '';

/** Communicates with the sensor of an electricity meter. Reads reject on failure. */
export const touchInstaller = {
  toTouchName,
  isTouchName: (peripheral: Peripheral, suffix = '') =>
    toTouchName(peripheral).startsWith(NAME + suffix),
  /** °C */
  readTemperature: reader(SENSORS.UUID, SENSORS.TEMPERATURE, (view) => view.getInt16(0) / 100),
  /** Percent, like the battery's level. */
  readHumidity: reader(SENSORS.UUID, SENSORS.HUMIDITY, (view) => view.getUint8(0)),
  /** Lux */
  readIlluminance: reader(SENSORS.UUID, SENSORS.ILLUMINANCE, (view) => view.getUint16(0)),
  readAccelerometer: reader(SENSORS.UUID, SENSORS.ACCELEROMETER, toAcceleration),
  readBatteryLevel: reader(BATTERY.UUID, BATTERY.BATTERY_LEVEL, (view) => view.getUint8(0)),
  /** Reports the sensor's acceleration. Returns undefined if the sensor can't be monitored. */
  monitorAccelerometer: (
    id: string,
    listener: (acceleration: Acceleration) => void,
  ): Subscription | undefined => {
    const take: Parameters<typeof touchReaderBleManager.monitor>[3] = (error, characteristic) => {
      if (!error && characteristic) listener(toAcceleration(toView(characteristic.value)));
    };
    try {
      return touchReaderBleManager.monitor(id, SENSORS.UUID, SENSORS.ACCELEROMETER, take);
    } catch {
      return undefined;
    }
  },
};
