import { Platform } from 'react-native';

import type { System } from './types';

export const system = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version:
    Platform.OS === 'android' ? String(Platform.constants.Release) : String(Platform.Version),
  apiLevel: Math.floor(Number(Platform.Version)),
} satisfies System as System;
