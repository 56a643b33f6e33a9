import { Platform } from 'react-native';

import type { System } from './types';

export const system = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version:
    Platform.OS === 'android' ? String(Platform.constants.Release) : String(Platform.Version),
  // On iOS, `Platform.Version` is a text such as "17.2.1".
  apiLevel: parseInt(String(Platform.Version), 10),
} satisfies System as System;
