export * from './challenges';
export * from './devices';
export * from './homeCards';
export * from './messages';
export * from './points';
