import Constants from 'expo-constants';

import { randomId } from '../randomId';
import type { Device } from './types';

const KEY = 'device-id';

export const device = {
  uniqueId: '',
  brand: 'browser',
  model: 'Chromium',
  version: Constants.expoConfig?.version ?? '',
  buildNumber: '1',
  loadUniqueId: async () => {
    device.uniqueId = localStorage.getItem(KEY) ?? randomId();
    try {
      localStorage.setItem(KEY, device.uniqueId);
    } catch {
      // The browser's storage is full. The id is only used until the page is closed.
    }
  },
} satisfies Device as Device;
