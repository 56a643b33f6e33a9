export { BleState } from '../types';
export { touchInstaller, type Acceleration } from './touchInstaller';
export { touchReaderBleManager as default } from './touchReaderBleManager';
