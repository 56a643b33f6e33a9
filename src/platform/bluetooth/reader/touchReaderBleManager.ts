import { createBleManager } from '../bleManager';
import { now, sleep, toLocalName } from '../bleUtils';
import { central } from '../index';

export const touchReaderBleUtils = { toLocalName, sleep, now };

/** Keeps time for itself, and links for as long as it takes. */
export const touchReaderBleManager = createBleManager(central, {});
