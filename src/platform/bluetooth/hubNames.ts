import type { EnvMode } from '@/config/env';

import { isNotTargetRssi, toLocalName } from './bleUtils';
import { FIRMWARE_ENV, LOCAL_NAME } from './hubConstants';
import { toPlainMacAddress } from './macAddress';
import type { Peripheral } from './types';

const FIRMWARE_AT = LOCAL_NAME.PREFIX_LENGTH + LOCAL_NAME.MAC_ADDRESS_LENGTH;

const toMacAddress = (localName = '') =>
  localName.slice(LOCAL_NAME.PREFIX_LENGTH, FIRMWARE_AT).toLowerCase();

const toFirmwareVersion = (localName = '') =>
  localName.slice(FIRMWARE_AT, FIRMWARE_AT + LOCAL_NAME.FIRMWARE_VERSION_LENGTH).toLowerCase();

const toFirmwareEnv = (localName = '') => toFirmwareVersion(localName).charAt(1);

const isFirmwareEnv = (text?: string) =>
  Object.values(FIRMWARE_ENV).some(({ value }) => value === text);

type Named = Pick<Peripheral, 'localName'>;

export interface HubNameOptions {
  /** The environment that the hub's firmware has to be for. */
  envMode?: EnvMode;
  prefix?: string;
}

/**
 * Creates functions that check and read a hub's name: type, MAC address and firmware version, such
 * as "Vx", 12 digits, "1p03".
 */
export const toHubNames = (defaultPrefix: string) => {
  const isOrvelName = (
    peripheral: Named,
    { envMode = 'production', prefix = defaultPrefix }: HubNameOptions = {},
  ) => {
    const name = toLocalName(peripheral);
    const letter = toFirmwareEnv(name);
    return (
      name.length >= LOCAL_NAME.MIN_LENGTH &&
      name.startsWith(prefix) &&
      Object.hasOwn(FIRMWARE_ENV, letter) &&
      FIRMWARE_ENV[letter as keyof typeof FIRMWARE_ENV].type === envMode
    );
  };
  return {
    isOrvelName,
    /** Whether the device is a hub that is near enough to be the one in the member's hand. */
    isTargetOrvel: (peripheral: Peripheral, options?: HubNameOptions) =>
      !isNotTargetRssi(peripheral) && isOrvelName(peripheral, options),
    /** Whether the device is the given hub, at any distance. */
    isOrvelLocalName: (
      peripheral: Named,
      { device, ...options }: HubNameOptions & { device: { macAddress?: string | null } },
    ) =>
      !!device.macAddress &&
      isOrvelName(peripheral, options) &&
      toMacAddress(toLocalName(peripheral)) === toPlainMacAddress(device.macAddress),
    toMacAddress,
    toFirmwareVersion,
    toFirmwareEnv,
    isFirmwareEnv,
  };
};
