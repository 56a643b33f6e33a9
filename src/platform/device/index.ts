import * as Application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as ExpoDevice from 'expo-device';

import { secureStorage } from '../secureStorage';
import type { Device } from './types';

const KEY = 'device-id';

export const device = {
  uniqueId: '',
  brand: ExpoDevice.brand ?? '',
  model: ExpoDevice.modelName ?? '',
  version: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  prepare: async () => {
    // Kept in the secure store, which survives an update and, on iOS, a new installation.
    device.uniqueId = (await secureStorage.getItem(KEY)) ?? randomUUID();
    await secureStorage.setItem(KEY, device.uniqueId);
  },
} satisfies Device as Device;
