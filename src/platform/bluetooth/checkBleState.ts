import { system } from '../system';
import { bleManager } from './bleManager';
import { BleState } from './types';

/**
 * Whether a search can begin. Android is asked to switch the adapter on, and doesn't tell whether it
 * did: without it the search finds nothing.
 */
export const checkBleState = async (): Promise<{ poweredOn: boolean }> => {
  const state = await bleManager.checkState();
  if (state === BleState.PoweredOn) return { poweredOn: true };
  if (system.os !== 'android') return { poweredOn: false };
  await bleManager.enable();
  return { poweredOn: true };
};
