import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { backKey } from './backKey';

const ignore = () => true;

/**
 * Handles the phone's back key while the screen has the focus. The handler returns true if it has
 * handled the press. Without a handler, the key does nothing.
 */
export const useHardwareBack = (handler: () => boolean = ignore) =>
  useFocusEffect(useCallback(() => backKey.addListener(handler), [handler]));
