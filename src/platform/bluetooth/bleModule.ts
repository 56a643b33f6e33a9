export { bleManager } from './bleManager';
export { co2Installer } from './co2Installer';
export { orvelInstaller } from './orvelInstaller';
export { orvelLtemInstaller } from './orvelLtemInstaller';
export { touchInstaller } from './touchInstaller';
export { BleState } from './types';
