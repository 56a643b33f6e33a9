import { REMOCON_CONSTANT } from './categories';

/** An infrared controller in some room. */
export interface ControlDevice {
  name?: string;
  macAddress: string;
}

/** The controllers of an account, which come as two lists in texts. Their places belong together. */
export const toControlDeviceIds = (user?: {
  attributes?: Record<string, string | undefined>;
}): ControlDevice[] => {
  const { MAC_ADDRESS_KEY, MAC_ADDRESS_NAME_KEY } = REMOCON_CONSTANT;
  const macAddresses = (user?.attributes?.[MAC_ADDRESS_KEY] ?? '').split(',').filter(Boolean);
  const names = user?.attributes?.[MAC_ADDRESS_NAME_KEY]?.replace(/\r?\n/g, ',').split(',') ?? [];
  return macAddresses.map((macAddress, index) => ({ name: names[index], macAddress }));
};
