import { levers } from '../levers.web';
import type { System } from './types';

/** The browser plays an Android phone unless a test makes it the other one. */
export const system: System = (levers.system ??= { os: 'android', version: '14', apiLevel: 34 });
