import { system } from '../system';
import { bleManager } from './bleManager';
import { BleState } from './types';

/**
 * Whether a search can begin. Android is asked to switch the adapter on, and doesn't tell whether it
 * did: without it the search finds nothing. Its question sends the app away and back: whoever comes
 * from there isn't asked again (`request`).
 */
export const checkBleState = async ({ request = true } = {}): Promise<{ poweredOn: boolean }> => {
  const state = await bleManager.checkState();
  if (state === BleState.PoweredOn) return { poweredOn: true };
  if (system.os !== 'android' || !request) return { poweredOn: false };
  await bleManager.enable();
  return { poweredOn: true };
};
