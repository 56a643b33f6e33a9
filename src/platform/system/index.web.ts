import { levers } from '../levers.web';
import type { System } from './types';

/** The browser simulates an Android phone, unless a test sets another system. */
export const system: System = (levers.system ??= { os: 'android', version: '14', apiLevel: 34 });
