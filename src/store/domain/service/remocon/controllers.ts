import { isSameMacAddress } from '../../../core/device/models';
import { REMOCON_CONSTANT } from './categories';

/** An infrared controller in a room. */
export interface ControlDevice {
  name?: string;
  macAddress: string;
}

/** Returns an account's controllers from two texts: addresses and names in the same order. */
export const toControlDeviceIds = (user?: {
  attributes?: Record<string, string | undefined>;
}): ControlDevice[] => {
  const { MAC_ADDRESS_KEY, MAC_ADDRESS_NAME_KEY } = REMOCON_CONSTANT;
  const macAddresses = (user?.attributes?.[MAC_ADDRESS_KEY] ?? '').split(',').filter(Boolean);
  const names = user?.attributes?.[MAC_ADDRESS_NAME_KEY]?.replace(/\r?\n/g, ',').split(',') ?? [];
  return macAddresses.map((macAddress, index) => ({ name: names[index], macAddress }));
};

/** Finds the controller of a remote, whose record may write the address in another form. */
export const findController = (controllers: readonly ControlDevice[], id?: string) =>
  controllers.find(({ macAddress }) => isSameMacAddress(macAddress, id));
