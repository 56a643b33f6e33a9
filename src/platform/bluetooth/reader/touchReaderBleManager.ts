import { createBleManager } from '../bleManager';
import { now, sleep, toLocalName } from '../bleUtils';
import { central } from '../index';

export const touchReaderBleUtils = { toLocalName, sleep, now };

/** The manager for meter sensors. Attempts to connect have no time limit. */
export const touchReaderBleManager = createBleManager(central, {});
