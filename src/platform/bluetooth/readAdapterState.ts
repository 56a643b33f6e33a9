import { getPermissionStatus } from '../permissions/checks';
import { PERMISSION_TYPES } from '../permissions/kinds';
import { bleManager } from './bleManager';
import { BleState, type AdapterState } from './types';

/**
 * Returns the adapter's state, or "Unknown" without permission: reading the state would make the
 * system ask the member.
 */
export const readAdapterState = async (): Promise<AdapterState> =>
  (await getPermissionStatus(PERMISSION_TYPES.BLUETOOTH)) === 'granted'
    ? bleManager.checkState()
    : BleState.Unknown;
