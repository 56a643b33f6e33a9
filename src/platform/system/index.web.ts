import type { System } from './types';

/** The browser plays an Android phone unless a test makes it the other one. */
export const system = { os: 'android', version: '14', apiLevel: 34 } satisfies System as System;
