import { system } from '../system';
import { bleManager } from './bleManager';
import { BleState } from './types';

/**
 * Returns whether a search can start. Android asks the member to switch Bluetooth on, and doesn't
 * report the answer: if it stays off, the search finds nothing. The dialog sends the app to the
 * background, so a check after the return doesn't ask again (`request`).
 */
export const checkBleState = async ({ request = true } = {}): Promise<{ poweredOn: boolean }> => {
  const state = await bleManager.checkState();
  if (state === BleState.PoweredOn) return { poweredOn: true };
  if (system.os !== 'android' || !request) return { poweredOn: false };
  await bleManager.enable();
  return { poweredOn: true };
};
