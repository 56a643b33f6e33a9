import * as action from './actions';
import { goneFlow } from './gone';
import { homesFlow } from './homes';
import { leftBehindFlows } from './leftBehind';
import { refreshFlow } from './refresh';
import { signOutFlow } from './signOut';

/** The big refresh of the home tab, and the way out. */
export const mainModule = {
  action,
  saga: [refreshFlow, homesFlow, goneFlow, signOutFlow, ...leftBehindFlows],
};
