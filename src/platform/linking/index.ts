import { Linking } from 'react-native';

import { isSafeAddress } from './guard';
import type { LinkOpener } from './types';

export const linkOpener = {
  canOpen: async (address) => isSafeAddress(address) && Linking.canOpenURL(address),
  open: async (address) => {
    if (isSafeAddress(address)) await Linking.openURL(address);
  },
  openPhoneSettings: () => Linking.openSettings(),
} satisfies LinkOpener;
