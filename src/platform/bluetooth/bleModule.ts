export { bleManager } from './bleManager';
export { orvelInstaller } from './orvelInstaller';
export { orvelLtemInstaller } from './orvelLtemInstaller';
export { BleState } from './types';
