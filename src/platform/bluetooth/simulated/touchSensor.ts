import { INFORMATION } from '../sensorUuids';
import { TOUCH } from '../touch';
import { bytesOf, type Bytes, type DeviceKind } from './types';

export interface SensorSettings {
  /** The MAC address that the sensor reports. By default its real one. */
  address?: string;
}

const { CHANGE_NAME, LED_OFF } = TOUCH.SENSORS;

/** Milliseconds for which the door is open, and then closed. */
const TURN = 4000;

const toDigits = (value: number, count: number): Bytes =>
  Array.from({ length: count }, (_, index) => (value >> (4 * (count - 1 - index))) & 15);

/**
 * Returns the advertised data. After the header, its digits are rotated by a number that depends on
 * the header and the address.
 */
const toAdvertisement = (macAddress: string) => {
  const turns = Math.floor(Date.now() / TURN);
  const header = [...toDigits(turns, 2), 0, 0];
  const readings = [
    ...toDigits(48, 2),
    ...toDigits(214, 3),
    ...toDigits(turns, 4),
    0,
    ...toDigits(turns, 2),
    turns % 2,
    ...toDigits(290, 3),
  ];
  const digits = [...header, ...Array.from(macAddress, (digit) => parseInt(digit, 16))];
  const amount = digits.reduce((sum, digit) => sum + digit, 0) % 16;
  return [...header, ...readings.slice(-amount), ...readings.slice(0, -amount)];
};

/** The values of the sensors' information service. */
export const toInformation = (
  macAddress: string,
  settings: SensorSettings & { firmware?: string },
) => ({
  [INFORMATION.MODEL_NUMBER_STRING]: () =>
    bytesOf(settings.address ?? macAddress.toUpperCase().replace(/..(?!$)/g, '$&:')),
  [INFORMATION.FIRMWARE_REVISION_STRING]: () => bytesOf(settings.firmware ?? '1.4.0'),
});

/** Simulates a door sensor, which advertises its values until it is registered. */
export const touchSensor: DeviceKind<SensorSettings> = (macAddress, settings) => {
  let isNew = true;
  const digits = macAddress.slice(-2).toUpperCase();
  return {
    getLocalName: () => `${isNew ? TOUCH.LOCAL_NAME.PREFIX_CHAR : 'Tn'}${digits}`,
    getManufacturerData: () => (isNew ? toAdvertisement(macAddress) : []),
    read: toInformation(macAddress, settings),
    write: {
      [CHANGE_NAME]: ([value]) => {
        if (value === 1) isNew = false;
      },
      [LED_OFF]: () => {},
    },
    press: () => {
      isNew = true;
    },
  };
};
